import { type ApiResponse, http } from '@/core/http/http'
import { mountedLists } from '@/core/list/mountedLists'
import { message } from '@/core/util/message'
import { deleteRecord } from './deletion'

jest.mock('@/core/util/message')

test.each([
  [{ code: 0, msg: '' }, true],
  [{ code: 1, msg: '内容不存在或已删除' }, true],
  [{ code: 1, msg: '只能修改自己的内容' }, false],
  [{ msg: '当前网络存在异常' }, false],
])('treats content as deleted if the server has deleted it or no longer has it: %j', async (answer, isGone) => {
  jest.spyOn(http, 'post').mockResolvedValue(answer as ApiResponse)
  const removeAll = jest.fn()
  const list = { patchAll: jest.fn(), removeAll, retryIfFailed: () => false }
  mountedLists.add(list)
  expect(await deleteRecord('/dish/del', { contentId: 5 })).toBe(isGone)
  expect(removeAll).toHaveBeenCalledTimes(Number(isGone))
  if (!isGone) expect(message).toHaveBeenLastCalledWith(answer.msg)
})
