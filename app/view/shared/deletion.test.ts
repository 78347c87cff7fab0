import { mountedLists } from '@/core/list/mountedLists'
import { message } from '@/core/util/message'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { deleteRecord } from './deletion'

jest.mock('@/core/util/message')
beforeEach(() => jest.clearAllMocks())

test.each([
  ['deletes it', null, true],
  ['no longer has it', new Rejection('内容不存在或已删除'), true],
  ['rejects the request', new Rejection('只能修改自己的内容'), false],
  ['does not respond', LOST_RESPONSE, false],
])('removes content from all lists only if it is gone: the server %s', async (_case, response, isGone) => {
  mockServer({ '/dish/del': response })
  const removeAll = jest.fn()
  const list = { patchAll: jest.fn(), removeAll, retryIfFailed: () => false }
  mountedLists.add(list)
  expect(await deleteRecord('/dish/del', { contentId: 5 })).toBe(isGone)
  expect(removeAll).toHaveBeenCalledTimes(Number(isGone))
  expect(message).toHaveBeenCalledTimes(Number(!isGone))
})
