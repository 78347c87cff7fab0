import { mockServer } from '@/testing/mockServer'
import { KeywordSuggestions } from './KeywordSuggestions'

const createRows = (...keywords: string[]) => keywords.map((keyword) => ({ keyword }))

test('adds each keyword to the history only once, and drops the oldest one when the history is full', async () => {
  const keywords = new KeywordSuggestions({ change: jest.fn() }, 'recipe')
  for (const keyword of ['一', '二', '三', '二', '四', '五', '六']) keywords.add(keyword)
  expect(keywords.latest).toEqual(['六', '五', '四', '三', '二'])

  const data = { lastestSearch: createRows('1', '2', '3', '4', '5', '6', '7', '8'), popularSearch: createRows('戚风') }
  mockServer({ '/keyword/detail': data })
  await keywords.fetch()
  keywords.add('9')
  expect(keywords.latest).toEqual(['9', '1', '2', '3', '4', '5', '6', '7'])
})
