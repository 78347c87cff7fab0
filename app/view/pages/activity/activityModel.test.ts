import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { delay } from '@/core/util/delay'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { activityDetailModel } from '@/view/shared/activityDetailModel'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { activityModel } from './activityModel'
import { activityComponentLink } from './entryLists'
import { activityRankModel } from './rank/activityRankModel'
import { openReplyInput } from './reply/openReplyInput'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')
jest.mock('@/core/page/loading', () => ({
  withLoading: (task: unknown) => task,
  withoutLoading: (question: unknown) => question,
}))
jest.mock('./reply/openReplyInput')

test.each([
  [7, 2, '/recipe/5'],
  [13, 2, '/recipe/5'],
  [11, 0, '/wishActivityDetail/9'],
  [1, 4, '/activityComponent/9'],
  [8, 2, '/activityComponent/9'],
  [16, 4, '/dish/5?activityComponentId=9&activityId=1&activityAwardType=16'],
])('with award type %i and activity type %i, an entry links to %s', (activityAwardType, activityType, link) => {
  const entry = {
    contentActivityComponentId: 9,
    contentId: 5,
    clientId: 1,
    type: 2,
    normalVoteNum: 0,
    hasNormalVote: false,
  }
  expect(activityComponentLink({ contentId: 1, activityAwardType, activityType }, entry)).toBe(link)
})

test('loads the lists that the kind of activity has', async () => {
  const sent = { contentId: 1, activityAwardType: Kind.WISH_CARD, activityType: 4 }
  const server = mockServer({ '/activity/get': { activity: sent }, '/activity/getSingleComponent': sent })
  const screen = { __url: '/activity/1', __update: jest.fn() }
  const model = createModel(activityModel, screen)
  const ranking = createModel(activityRankModel, screen)
  const detail = createModel(activityDetailModel, screen)
  await Promise.all([model.fetch(), ranking.fetch(), detail.fetch()])
  expect(model.getActivityData().toJS()).toMatchObject({ activityAwardType: Kind.WISH_CARD, activityType: 4 })
  expect(ranking.getActivityData().get('activityAwardType')).toBe(Kind.WISH_CARD)
  expect(detail.get().get('activityAwardType')).toBe(Kind.WISH_CARD)
  // The board with the wishes loads them in pages of 17.
  expect(server.requests).toContainEqual([expect.stringContaining('createTime'), { pageIndex: 0, pageSize: 17 }])
})

test('a reply that is sent again after an error is neither posted twice nor added to the activity twice', async () => {
  const comment = jest.fn()
  const join = jest.fn()
  const server = mockServer({
    '/activity/comment': comment,
    '/activity/join': join,
    // The activity never loads in this test: `send` has to resolve without waiting for it.
    '/activity/get': new Promise(() => {}),
  })
  const takePaths = () => server.requests.splice(0).map(([path]) => path.replace('/activity/', ''))

  const model = createModel(activityModel, { __url: '/activity/9914', __update: jest.fn() })
  model.isOnTop = () => true
  await model.addNewComment(Kind.TEXT_REPLY)
  const { send } = jest.mocked(openReplyInput).mock.lastCall?.[1] ?? {}
  const reply = (text: string) => send?.({ text, image: '' })

  comment.mockReturnValueOnce(new Rejection('说得太快了')).mockReturnValueOnce(77)
  join.mockReturnValueOnce(new Rejection('活动太火爆了'))
  expect([await reply('第一次'), await reply('第一次'), await reply('第一次')]).toEqual([false, false, true])
  expect(takePaths()).toEqual(['canJoin', 'comment', 'comment', 'join', 'join', 'get'])

  comment.mockReturnValueOnce(78)
  join.mockReturnValueOnce(LOST_RESPONSE)
  jest.mocked(askForConfirmation).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  expect([await reply('第二次'), await reply('第二次'), await reply('第二次')]).toEqual([false, false, true])
  expect(takePaths()).toEqual(['comment', 'join', 'join', 'get'])
})

test('opens the reply input only after the previous reply to the same activity is sent', async () => {
  mockServer({
    '/activity/get': new Rejection(),
    '/activity/comment': () => delay(20).then(() => 77),
    '/activity/join': () => delay(20),
  })
  const open = (contentId = 9914) => {
    const model = createModel(activityModel, { __url: `/activity/${contentId}`, __update: jest.fn() })
    model.isOnTop = () => true
    return model
  }
  await open().addNewComment(Kind.TEXT_REPLY)
  const ask = jest.mocked(openReplyInput)
  const sending = ask.mock.lastCall?.[1].send({ text: '第一次', image: '' })
  ask.mockClear()

  const asking = open().addNewComment(Kind.TEXT_REPLY)
  await delay(5)
  expect(ask).not.toHaveBeenCalled()
  await open(9938).addNewComment(Kind.IMAGE_REPLY)
  expect(ask.mock.calls.map(([, { draft }]) => draft)).toEqual(['reply 9938'])
  await Promise.all([sending, asking])
  expect(ask).toHaveBeenCalledTimes(2)
})

test('joining while the user’s entry is still loading opens that entry instead of creating another one', async () => {
  const activity = { contentId: 9960, activityAwardType: Kind.FRIEND_ASSIST, activityType: 0 }
  const own = { activity: { activityClient: { count: 1, data: [{ contentActivityComponentId: 9 }] } } }
  const server = mockServer({
    '/activity/get': { activity },
    '/activity/getClientComponent': () => delay(20).then(() => own),
  })

  const model = createModel(activityModel, { __url: '/activity/9960', __update: jest.fn() })
  model.fetch()
  await delay(5)
  expect(await model.getOrCreateEntryLink(11)).toBe('/activityComponent/9')
  expect(server.getRequestedPaths()).not.toContain('/activity/canJoin')
})
