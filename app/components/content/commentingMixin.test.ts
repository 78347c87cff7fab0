import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { commentingMixin } from './commentingMixin'
import { emptyCommentDraft } from './commentModel'

test('opens the post after its comment is sent, unless the user has closed or replaced the comment', async () => {
  const go = jest.spyOn(page, 'go').mockResolvedValue(true)
  jest.spyOn(page, 'checkLogin').mockImplementation((action) => {
    action?.({} as never)
    return true
  })
  const commentModel = { comment: jest.fn().mockResolvedValue(true), setNewCommentData: jest.fn() }
  const controller = { ...commentingMixin, commentModel: commentModel as never, isOnTop: () => true }
  const begin = (contentId: number) => controller.beginComment({ contentId, text: '' }, `/dish/${contentId}`)

  begin(1)
  const givenUp = controller.writeComment()
  controller.setNewCommentData(emptyCommentDraft)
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
