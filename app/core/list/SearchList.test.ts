import { mockServer, Rejection } from '@/testing/mockServer'
import { PageHelper } from './PageHelper'
import { SearchList } from './SearchList'

jest.mock('@/core/util/message')

const owner = { change: jest.fn() }
let results: SearchList<{ key: string }>
const rows = () => results.list?.get().get('data').toJS()

beforeEach(() => {
  results = new SearchList(owner, (keyword) => new PageHelper(owner, keyword, (data: { key: string }[]) => ({ data })))
})

test('ignores a late response for an earlier keyword', async () => {
  let respondLate!: (rows: object[]) => void
  const late = new Promise((resolve) => {
    respondLate = resolve
  })
  mockServer({ 蛋: late, 蛋糕: [{ key: '戚风' }] })
  const first = results.search('蛋')
  await results.search('蛋糕')
  respondLate([{ key: '蛋挞' }])
  await first
  expect(rows()).toEqual([{ key: '戚风' }])
})

test('can repeat a failed search, and ignores blank keywords', async () => {
  const { responses } = mockServer({ 蛋糕: new Rejection('休息一下') })
  expect(await results.search('蛋糕')).toBe(false)
  responses.蛋糕 = [{ key: '戚风' }]
  expect(await results.search('蛋糕')).toBe(true)
  for (const text of ['', "''", ' ']) expect(await results.search(text)).toBe(false)
  expect(rows()).toEqual([{ key: '戚风' }])
})
