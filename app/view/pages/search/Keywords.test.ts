import { http } from '@/core/http/http'
import { Keywords } from './Keywords'

const rows = (...keywords: string[]) => keywords.map((keyword) => ({ keyword }))

test('the history takes each keyword once and does not grow on the phone', async () => {
  const keywords = new Keywords({ change: jest.fn() }, 'recipe')
  for (const keyword of ['一', '二', '三', '二', '四', '五', '六']) keywords.add(keyword)
  expect(keywords.lastest).toEqual(['六', '五', '四', '三', '二'])

  const data = { lastestSearch: rows('1', '2', '3', '4', '5', '6', '7', '8'), popularSearch: rows('戚风') }
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data })
  await keywords.fetch()
  keywords.add('9')
  expect(keywords.lastest).toEqual(['9', '1', '2', '3', '4', '5', '6', '7'])
})
