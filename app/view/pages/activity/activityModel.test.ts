import { message } from '@/core/dialog/message'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { delay } from '@/core/util/delay'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { activityModel } from './activityModel'
import { activityComponentLink } from './entryLists'
import { askReply } from './reply/askReply'

jest.mock('@/core/dialog/message')
jest.mock('@/core/dialog/loading', () => ({ withLoading: (task: unknown) => task }))
jest.mock('./reply/askReply')

test.each([
  [7, 2, '/recipe/5'],
  [13, 2, '/recipe/5'],
  [11, 0, '/wishActivityDetail/9'],
  [1, 4, '/activityComponent/9'],
  [8, 2, '/activityComponent/9'],
  [16, 4, '/dish/5?activityComponentId=9&activityId=1&activityAwardType=16'],
])('an entry of kind %i, joined by %i, leads to %s', (activityAwardType, activityType, link) => {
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

test('a refused reply is asked for again with its text; one that only could not join is joined by the next try', async () => {
  const ok = { code: 0, msg: '', data: null }
  jest.spyOn(http, 'getOnTap').mockResolvedValue(ok as never)
  jest.spyOn(http, 'get').mockResolvedValue({ code: 1, msg: '' } as never)
  const post = jest.spyOn(http, 'post')
  const answers = [{ code: 1, msg: '说得太快了' }, { ...ok, data: 77 }, { code: 1, msg: '活动太火爆了' }, ok]
  for (const answer of answers) post.mockResolvedValueOnce(answer as never)
  jest.mocked(askReply).mockResolvedValue({ text: '第一次做蛋糕', image: '' })

  const model = startModel(activityModel, { __url: '/activity/9914', __update: jest.fn() })
  model.isOnTop = () => true
  await model.addNewComment(Kind.TEXT_REPLY)
  expect(askReply).toHaveBeenLastCalledWith(Kind.TEXT_REPLY, { text: '第一次做蛋糕', image: '' })
  expect(message).toHaveBeenLastCalledWith('活动太火爆了')
  await model.addNewComment(Kind.TEXT_REPLY)
  expect(askReply).toHaveBeenCalledTimes(2)
  expect(post.mock.calls.map(([path]) => path)).toEqual([
    ...['/activity/comment', '/activity/comment', '/activity/join', '/activity/join'],
  ])

  // Who has left the page meanwhile is asked for nothing.
  model.isOnTop = () => false
  await model.addNewComment(Kind.TEXT_REPLY)
  expect(askReply).toHaveBeenCalledTimes(2)
})

test('who taps before the own entry has loaded gets to it, and enters no second time', async () => {
  const answer = (data: unknown) => ({ code: 0, msg: '', data }) as never
  const activity = { contentId: 9960, activityAwardType: Kind.FRIEND_ASSIST, activityType: 0 }
  const own = answer({ activity: { activityClient: { count: 1, data: [{ contentActivityComponentId: 9 }] } } })
  jest.spyOn(http, 'get').mockImplementation(async (path) => {
    if (path.startsWith('/activity/getClientComponent')) return delay(20).then(() => own)
    return answer(path === '/activity/get' ? { activity } : {})
  })
  const check = jest.spyOn(http, 'getOnTap').mockClear()

  const model = startModel(activityModel, { __url: '/activity/9960', __update: jest.fn() })
  model.fetch()
  await delay(5)
  expect(await model.assist(11)).toBe('/activityComponent/9')
  expect(check).not.toHaveBeenCalled()
})
