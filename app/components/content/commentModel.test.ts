import { createModel } from '@/core/framework/createClass'
import { message } from '@/core/util/message'
import { mockServer, Rejection } from '@/testing/mockServer'
import { commentModel } from './commentModel'

jest.mock('@/core/util/message')

const floors = { count: 20, data: Array.from({ length: 20 }, (_, contentId) => ({ contentId })) }

let server: ReturnType<typeof mockServer>
let model: commentModel

beforeEach(() => {
  server = mockServer({ '/bind/getBriefCommunityBind': { isBindPhone: true }, '/comment/getFloor': floors })
  model = createModel(commentModel, { __url: '/dish/5', __update: jest.fn() })
})

const begin = async (contentId: number) => {
  model.setNewCommentData({ contentId, text: '' })
  await new Promise(setImmediate)
}

test('checks for a linked phone number only when the user starts a comment', async () => {
  await begin(5)
  model.setNewCommentData({ contentId: 5, text: '好' })
  model.setNewCommentData({ contentId: 17, text: '好' })
  model.setNewCommentData({})
  expect(server.getRequestedPaths()).toEqual(['/bind/getBriefCommunityBind'])
  expect(model.getNewCommentData().isEmpty()).toBe(true)

  server.responses['/bind/getBriefCommunityBind'] = new Rejection()
  await begin(5)
  expect(model.getNewCommentData().isEmpty()).toBe(true)
})

test('clears the form as soon as the comment is sent, and reloads the list after a pending load', async () => {
  await model.fetch()
  await begin(5)
  model.setNewCommentData({ contentId: 5, text: '好吃' })
  let isListSlow = true
  server.responses['/comment/getFloor'] = async () => {
    while (isListSlow) await new Promise(setImmediate)
    return floors
  }
  const loading = model.fetchMore()
  expect(await model.writeComment()).toBe(true)
  isListSlow = false
  await loading
  await model.fetch()
  expect(server.requests.filter(([path]) => path === '/comment/writeComment')).toEqual([
    ['/comment/writeComment', { contentId: 5, text: '好吃' }],
  ])
  expect(model.getNewCommentData().isEmpty()).toBe(true)
  expect(server.requests).toContainEqual(['/comment/getFloor?contentId=5', { pageIndex: 0, pageSize: 21 }])
})

test('a late response does not clear the next comment on the same content', async () => {
  await begin(5)
  let respond!: (data: null) => void
  server.responses['/comment/writeComment'] = new Promise((resolve) => {
    respond = resolve
  })
  const sending = model.comment()
  model.setNewCommentData({})
  await begin(5)
  respond(null)
  await sending
  expect(model.getNewCommentData().get('contentId')).toBe(5)
})

test('keeps the text and shows an error message when the server rejects the comment', async () => {
  await begin(5)
  model.setNewCommentData({ contentId: 5, text: '好吃' })
  server.responses['/comment/writeComment'] = new Rejection('太快了')
  expect(await model.comment()).toBe(false)
  expect(message).toHaveBeenCalledWith('太快了')
  expect(model.getNewCommentData().get('text')).toBe('好吃')
})
