import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { writeComment } from './writeComment'

const ROOT = 5
const WRITER = { clientId: 7, name: '小满' }

/** 50 comments with their replies, newest first. The second to last comment (id 1002) has a reply by the user. */
const threads = Array.from({ length: 50 }, (_, place) => {
  const contentId = 1050 - place
  const reply = { contentId: 2000, clientName: WRITER.name, text: '谢谢', commentContentId: contentId }
  const thread = { contentId, clientId: 8, clientName: '云朵', text: '好吃', commentContentId: ROOT }
  return { ...thread, comments: { data: contentId === 1002 ? [reply] : [] } }
})

test.each([
  ['a reply to an old comment', 1002, true, 2],
  ['a reply that was not saved', 1040, false, 1],
  ['a comment that was not saved', ROOT, false, 1],
])('searches the comments on the server if the response is lost: %s', async (_name, contentId, isFound, pages) => {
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

test.each(['谢谢', '谢谢 '])('finds “谢谢 ” after a lost response if the server has saved it as “%s”', async (text) => {
  const contentId = 6
  new loginClientModel().set(WRITER)
  jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const comment = { contentId: 3000, ...WRITER, text, commentContentId: contentId }
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { data: [comment] } })
  expect(await writeComment({ contentId, text: '谢谢 ', rootId: contentId })).toBe(true)
})
