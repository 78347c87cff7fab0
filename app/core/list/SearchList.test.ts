import { type ApiResponse, http } from '@/core/http/http'
import { PageHelper } from './PageHelper'
import { SearchList } from './SearchList'

jest.mock('@/core/util/message')

type Answer = ApiResponse<{ key: string }[]>
const found = (key: string): Answer => ({ code: 0, msg: '', data: [{ key }] })
const get = jest.spyOn(http, 'get')

const owner = { change: jest.fn() }
let results: SearchList<{ key: string }>
const rows = () => results.list?.get().get('data').toJS()

beforeEach(() => {
  get.mockReset()
  results = new SearchList(owner, (keyword) => new PageHelper(owner, keyword, (data: { key: string }[]) => ({ data })))
})

test('ignores a late response for an earlier keyword', async () => {
  let answerLate!: (answer: Answer) => void
  const late = new Promise<Answer>((resolve) => {
    answerLate = resolve
  })
  get.mockImplementation((keyword) => (keyword === '蛋' ? late : Promise.resolve(found('戚风'))) as never)
  const first = results.search('蛋')
  await results.search('蛋糕')
  answerLate(found('蛋挞'))
  await first
  expect(rows()).toEqual([{ key: '戚风' }])
})

test('can repeat a failed search, and ignores blank keywords', async () => {
  get.mockResolvedValueOnce({ code: 1, msg: '休息一下' }).mockResolvedValueOnce(found('戚风'))
  expect(await results.search('蛋糕')).toBe(false)
  expect(await results.search('蛋糕')).toBe(true)
  for (const text of ['', "''", ' ']) expect(await results.search(text)).toBe(false)
  expect(rows()).toEqual([{ key: '戚风' }])
})
