import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { writeComment } from './writeComment'

const ROOT = 5
const WRITER = { clientId: 7, name: '小满' }

/** Fifty threads, the newest first. The user has replied in the last but one. */
const threads = Array.from({ length: 50 }, (_, place) => {
  const contentId = 1050 - place
  const reply = { contentId: 2000, clientName: WRITER.name, text: '谢谢', commentContentId: contentId }
  const thread = { contentId, clientId: 8, clientName: '云朵', text: '好吃', commentContentId: ROOT }
  return { ...thread, comments: { data: contentId === 1002 ? [reply] : [] } }
})

test.each([
  ['a reply below many newer comments', 1002, true, 2],
  ['a reply that has not arrived', 1040, false, 1],
  ['a comment that has not arrived', ROOT, false, 1],
])('after a lost answer the service is asked for %s', async (_name, contentId, isFound, pages) => {
  new loginClientModel().set(WRITER)
  jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const get = jest.spyOn(http, 'getOnTap').mockClear()
  get.mockImplementation(async (_path, params) => {
    const { pageIndex, pageSize } = params as { pageIndex: number; pageSize: number }
    return { code: 0, msg: '', data: { data: threads.slice(pageIndex, pageIndex + pageSize) } } as never
  })
  expect(await writeComment({ contentId, text: '谢谢', rootId: ROOT })).toBe(isFound)
  expect(get).toHaveBeenCalledTimes(pages)
})
