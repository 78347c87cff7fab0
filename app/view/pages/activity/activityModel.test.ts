import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { delay } from '@/core/util/delay'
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
  const get = jest
    .spyOn(http, 'get')
    .mockResolvedValue({ code: 0, msg: '', data: { ...sent, activity: sent } } as never)
  const screen = { __url: '/activity/1', __update: jest.fn() }
  const model = createModel(activityModel, screen)
  const ranking = createModel(activityRankModel, screen)
  const detail = createModel(activityDetailModel, screen)
  await Promise.all([model.fetch(), ranking.fetch(), detail.fetch()])
  expect(model.getActivityData().toJS()).toMatchObject({ activityAwardType: Kind.WISH_CARD, activityType: 4 })
  expect(ranking.getActivityData().get('activityAwardType')).toBe(Kind.WISH_CARD)
  expect(detail.get().get('activityAwardType')).toBe(Kind.WISH_CARD)
  // The board with the wishes loads them in pages of 17.
  expect(get).toHaveBeenCalledWith(expect.stringContaining('createTime'), { pageIndex: 0, pageSize: 17 })
})

test('a reply that is sent again after an error is neither posted twice nor added to the activity twice', async () => {
  const ok = { code: 0, msg: '', data: null }
  const lost = { msg: '当前网络存在异常' }
  jest.spyOn(http, 'getOnTap').mockResolvedValue(ok as never)
  // The lists of entries never load in this test: `send` has to resolve without waiting for them.
  jest.spyOn(http, 'get').mockReturnValue(new Promise(() => {}))
  const post = jest.spyOn(http, 'post')
  const answer = (...answers: object[]) => {
    post.mockClear()
    for (const each of answers) post.mockResolvedValueOnce(each as never)
  }
  const paths = () => post.mock.calls.map(([path]) => path.replace('/activity/', ''))

  const model = createModel(activityModel, { __url: '/activity/9914', __update: jest.fn() })
  model.isOnTop = () => true
  await model.addNewComment(Kind.TEXT_REPLY)
  const { send } = jest.mocked(openReplyInput).mock.lastCall?.[1] ?? {}
  const reply = (text: string) => send?.({ text, image: '' })

  answer({ code: 1, msg: '说得太快了' }, { ...ok, data: 77 }, { code: 1, msg: '活动太火爆了' }, ok)
  expect([await reply('第一次'), await reply('第一次'), await reply('第一次')]).toEqual([false, false, true])
  expect(paths()).toEqual(['comment', 'comment', 'join', 'join'])

  answer({ ...ok, data: 78 }, lost, ok)
  jest.mocked(askForConfirmation).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  expect([await reply('第二次'), await reply('第二次'), await reply('第二次')]).toEqual([false, false, true])
  expect(paths()).toEqual(['comment', 'join', 'join'])
})

test('opens the reply input only after the previous reply to the same activity is sent', async () => {
  const ok = { code: 0, msg: '', data: 77 } as never
  jest.spyOn(http, 'getOnTap').mockResolvedValue(ok)
  jest.spyOn(http, 'get').mockResolvedValue({ code: 1, msg: '' } as never)
  jest.spyOn(http, 'post').mockImplementation(() => delay(20).then(() => ok))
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
  const answer = (data: unknown) => ({ code: 0, msg: '', data }) as never
  const activity = { contentId: 9960, activityAwardType: Kind.FRIEND_ASSIST, activityType: 0 }
  const own = answer({ activity: { activityClient: { count: 1, data: [{ contentActivityComponentId: 9 }] } } })
  jest.spyOn(http, 'get').mockImplementation(async (path) => {
    if (path.startsWith('/activity/getClientComponent')) return delay(20).then(() => own)
    return answer(path === '/activity/get' ? { activity } : {})
  })
  const check = jest.spyOn(http, 'getOnTap').mockClear()

  const model = createModel(activityModel, { __url: '/activity/9960', __update: jest.fn() })
  model.fetch()
  await delay(5)
  expect(await model.getOrCreateEntryLink(11)).toBe('/activityComponent/9')
  expect(check).not.toHaveBeenCalled()
})
