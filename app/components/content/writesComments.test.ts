import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { noComment } from './commentModel'
import { writesComments } from './writesComments'

test('a comment that is sent late leads nowhere once the user has given it up or writes the next one', async () => {
  const go = jest.spyOn(page, 'go').mockResolvedValue(true)
  jest.spyOn(page, 'checkLogin').mockImplementation((action) => {
    action?.({} as never)
    return true
  })
  const commentModel = { comment: jest.fn().mockResolvedValue(true), setNewCommentData: jest.fn() }
  const controller = { ...writesComments, commentModel: commentModel as never, isOnTop: () => true }
  const begin = (contentId: number) => controller.beginComment({ contentId, text: '' }, `/dish/${contentId}`)

  begin(1)
  const givenUp = controller.writeComment()
  controller.setNewCommentData(noComment)
  await givenUp
  begin(2)
  const late = controller.writeComment()
  begin(3)
  await late
  expect(go).not.toHaveBeenCalled()

  controller.setNewCommentData(toImmutable({ contentId: 3, text: '好' }))
  await controller.writeComment()
  expect(go).toHaveBeenCalledWith('/dish/3')
})
