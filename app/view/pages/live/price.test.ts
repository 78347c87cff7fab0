import { message } from '@/core/util/message'
import { readPrice, readSeriesPrice } from './price'
import { toCents } from './seriesForm/liveCreateSeriesModel'

jest.mock('@/core/util/message')

test.each([
  ['1', 1],
  ['12.345', 12.345],
  ['100000', 100_000],
  ['', '请输入收费价格'],
  ['十元', '请输入收费价格'],
  ['0', '价格不能低于1元'],
  ['0.5', '价格不能低于1元'],
  ['100000.1', '价格不能大于100000元'],
])('a lesson for "%s" costs or says: %s', (text, expected) => {
  const price = readPrice(text)
  expect(price ?? jest.mocked(message).mock.lastCall?.[0]).toBe(expected)
})

test('a series may be free, and costs whole cents', () => {
  expect(['', ' ', '0'].map(readSeriesPrice)).toEqual([0, 0, 0])
  expect(readSeriesPrice('0.5')).toBeUndefined()
  expect([0, 1.15, 12.349, 100_000].map(toCents)).toEqual(['0.00', '1.15', '12.34', '100000.00'])
})
