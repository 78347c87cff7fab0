import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { message } from '@/core/util/message'
import { commentModel } from './commentModel'

jest.mock('@/core/util/message')

const floors = Array.from({ length: 20 }, (_, contentId) => ({ contentId }))
const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post')

const answer = (data?: unknown, code = 0, msg = '') => ({ code, msg, data }) as ApiResponse<never>
const asked = (path: string) => get.mock.calls.filter(([address]) => address.startsWith(path))

let model: commentModel

beforeEach(() => {
  jest.clearAllMocks()
  get.mockImplementation(async (address) =>
    answer(address.startsWith('/bind') ? { isBindPhone: true } : { data: floors, count: 20 }),
  )
  model = createModel(commentModel, { __url: '/dish/5', __update: jest.fn() })
})

const begin = async (contentId: number) => {
  model.setNewCommentData({ contentId, text: '' })
  await new Promise(process.nextTick)
}

test('checks for a linked phone number only when the user starts a comment', async () => {
  await begin(5)
  model.setNewCommentData({ contentId: 5, text: '好' })
  model.setNewCommentData({ contentId: 17, text: '好' })
  model.setNewCommentData({})
  expect(asked('/bind')).toHaveLength(1)
  expect(model.getNewCommentData().isEmpty()).toBe(true)

  get.mockResolvedValue(answer(undefined, 7))
  await begin(5)
  expect(model.getNewCommentData().isEmpty()).toBe(true)
})

test('clears the form as soon as the comment is sent, and reloads the list after a pending load', async () => {
  await model.fetch()
  await begin(5)
  model.setNewCommentData({ contentId: 5, text: '好吃' })
  post.mockResolvedValue(answer())
  let isListSlow = true
  get.mockImplementation(async () => {
    while (isListSlow) await new Promise(setImmediate)
    return answer({ data: floors, count: 20 })
  })
  const loading = model.fetchMore()
  expect(await model.writeComment()).toBe(true)
  isListSlow = false
  await loading
  await model.fetch()
  expect(post.mock.calls).toEqual([['/comment/writeComment', { contentId: 5, text: '好吃' }]])
  expect(model.getNewCommentData().isEmpty()).toBe(true)
  const pages = asked('/comment/getFloor?contentId=5').map(([, page]) => page)
  expect(pages).toContainEqual({ pageIndex: 0, pageSize: 21 })
})

test('a late response does not clear the next comment on the same content', async () => {
  await begin(5)
  let answerLate!: () => void
  post.mockReturnValue(
    new Promise((resolve) => {
      answerLate = () => resolve(answer())
    }),
  )
  const sending = model.comment()
  model.setNewCommentData({})
  await begin(5)
  answerLate()
  await sending
  expect(model.getNewCommentData().get('contentId')).toBe(5)
})

test('keeps the text and shows an error message when the server rejects the comment', async () => {
  await begin(5)
  model.setNewCommentData({ contentId: 5, text: '好吃' })
  post.mockResolvedValue(answer(undefined, 1, '太快了'))
  const sent = jest.fn()
  await model.comment(sent)
  expect(message).toHaveBeenCalledWith('太快了')
  expect(model.getNewCommentData().get('text')).toBe('好吃')
  expect(sent).not.toHaveBeenCalled()
})
