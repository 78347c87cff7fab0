import { openTopTip } from '@/core/dialog/tips'
import { createModel } from '@/core/framework/createClass'
import { mockServer, Rejection } from '@/testing/mockServer'
import { activityDetailModel } from './activityDetailModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/tips')

test('shows a vote after the server has counted it, and updates the distance to the next rank', async () => {
  const entry = { contentActivityComponentId: 7, contentId: 3001, type: 4, normalVoteNum: 5, hasNormalVote: false }
  const { requests, responses } = mockServer({
    '/activity/getSingleComponent': entry,
    '/activity/normalVote': new Rejection('今天已经投过票了'),
  })

  const model = createModel(activityDetailModel, { __url: '/dish/3001', __update: jest.fn() })
  await model.fetch(7)
  await model.fetchDishClickLike()
  expect(model.get().get('normalVoteNum')).toBe(5)
  expect(openTopTip).not.toHaveBeenCalled()

  responses['/activity/normalVote'] = { normalVoteNum: 9, hasNormalVote: true }
  responses['/activity/getSingleComponent'] = { ...entry, normalVoteNum: 9, hasNormalVote: 1, voteRankDistance: 3 }
  await model.fetchDishClickLike()
  expect(requests).toContainEqual(['/activity/normalVote', { contentActivityComponentId: 7 }])
  expect(model.get().toJS()).toMatchObject({ normalVoteNum: 9, hasNormalVote: 1, link: '/dish/3001' })
  expect(openTopTip).toHaveBeenCalledTimes(1)
  await new Promise(setImmediate)
  expect(model.get().get('voteRankDistance')).toBe(3)
})
