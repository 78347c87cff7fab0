import { createHash } from 'node:crypto'
import { settings } from '@/core/settings'
import { genSign, genSignSource, genTimeStampSignUrl } from './signatures'

const md5 = (text: string) => createHash('md5').update(text).digest('hex')
const minutes = (count: number) => jest.setSystemTime(count * 60_000)

beforeEach(() => {
  jest.useFakeTimers()
  minutes(0)
})
afterEach(() => jest.useRealTimers())

test('uses the same headers for all images for 20 minutes', () => {
  const first = genSign()
  expect(first).toEqual({ AuthSign: md5(`${settings.headerSigningKey}708`), AuthExpire: '708' })
  minutes(19)
  expect(genSign()).toBe(first)
  minutes(21)
  expect(genSign().AuthExpire).toBe((21 * 60 + 1800).toString(16))
})

test('signs the path of a URL, also with special characters', () => {
  const sign = md5(`${settings.urlSigningKey}/%E8%9B%8B%E7%B3%95/a%2520b.jpg258`)
  expect(genTimeStampSignUrl('https://img.panquo.test/蛋糕//a%20b.jpg')).toBe(
    `https://img.panquo.test/蛋糕//a%20b.jpg?sign=${sign}&t=258`,
  )
  expect(genTimeStampSignUrl('https://img.panquo.test/a.jpg?750X1000')).toMatch(/\?750X1000&sign=\w{32}&t=258$/)
})

test.each([
  'https://panquo.test.example.com/cake.jpg',
  'https://example.com/panquo.test/cake.jpg',
  // Phones and browsers treat a backslash as the end of the host.
  'https://example.com\\@img.panquo.test/cake.jpg',
])('signs no URL of another host: %s', (foreign) => {
  expect(genSignSource(foreign)).toEqual({ uri: foreign })
  expect(genTimeStampSignUrl(foreign)).toBe(foreign)
  expect(genSignSource('https://img.panquo.test/cake.jpg').headers).toBe(genSign())
})
