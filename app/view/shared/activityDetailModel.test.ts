import { openTopTip } from '@/core/dialog/tips'
import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { activityDetailModel } from './activityDetailModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/tips')

test('shows a vote after the server has counted it, and updates the distance to the next rank', async () => {
  const entry = { contentActivityComponentId: 7, contentId: 3001, type: 4, normalVoteNum: 5, hasNormalVote: false }
  const get = jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: entry } as never)
  const post = jest.spyOn(http, 'post').mockResolvedValueOnce({ code: 1, msg: '今天已经投过票了' } as never)
  post.mockResolvedValue({ code: 0, msg: '', data: { normalVoteNum: 9, hasNormalVote: true } } as never)

  const model = createModel(activityDetailModel, { __url: '/dish/3001', __update: jest.fn() })
  await model.fetch(7)
  await model.fetchDishClickLike()
  expect(model.get().get('normalVoteNum')).toBe(5)
  expect(openTopTip).not.toHaveBeenCalled()

  const voted = { ...entry, normalVoteNum: 9, hasNormalVote: 1, voteRankDistance: 3 }
  get.mockResolvedValue({ code: 0, msg: '', data: voted } as never)
  await model.fetchDishClickLike()
  expect(post).toHaveBeenCalledWith('/activity/normalVote', { contentActivityComponentId: 7 })
  expect(model.get().toJS()).toMatchObject({ normalVoteNum: 9, hasNormalVote: 1, link: '/dish/3001' })
  expect(openTopTip).toHaveBeenCalledTimes(1)
  await new Promise(setImmediate)
  expect(model.get().get('voteRankDistance')).toBe(3)
})
