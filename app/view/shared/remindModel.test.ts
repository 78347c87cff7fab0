import { http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { userState } from '@/core/session/userState'
import { remindModel } from './remindModel'

const rows = [
  { remindId: 1, remindType: 1, type: 2, contentId: 8, rootContent: { type: 4, contentId: 9 } },
  { remindId: 2, remindType: 6, rootContent: {}, activityComponent: { contentActivityComponentId: 7 } },
]
const answers: Record<string, object> = {
  '/remind/getAllRemindNum': { showNum: 8, commentNum: 5, questionNum: 2 },
  '/remind/getAllShowRemindNum': { rewardNum: 1, commentNum: 5, otherNum: 2 },
  '/remind/getShowRemindCommentInfo': { comment: { count: 2, data: rows } },
  '/remind/getQuestionRemindInfo': { count: 0, data: [] },
}
const get = jest
  .spyOn(http, 'get')
  .mockImplementation(async (path) => ({ code: 0, msg: '', data: answers[path] }) as never)
const checkLogin = jest.spyOn(page, 'checkLogin').mockReturnValue(true)

function load() {
  const model = new remindModel()
  model.change = jest.fn()
  model.initialize()
  return model
}

test('an opened list counts as read on all screens, until the next user comes', async () => {
  const model = load()
  await model.fetchRemindCount()
  await model.fetchAllShowRemindCount()
  await model.fetchList('show')
  await model.fetchList('show')
  await model.fetchList('question')
  expect(load().getRemindCount().toJS()).toEqual({ showNum: 3, commentNum: 5, questionNum: 0 })

  userState.leave()
  expect(model.getRemindCount().get('showNum')).toBe(0)
  expect(model.getAllShowRemindCount().get('otherNum')).toBe(0)
})

test('a notification leads to its content and to what it is about', async () => {
  const model = load()
  await model.fetchList('show')
  const links = model.getList('show').get('data')
  expect(links.map((row) => [row.get('link'), row.get('rootLink')]).toJS()).toEqual([
    ['/recipe/8', '/dish/9'],
    ['/activityComponent/7', '/activityComponent/7'],
  ])
})

test('a guest has no counts to ask for', async () => {
  checkLogin.mockReturnValueOnce(false)
  get.mockClear()
  await load().fetchRemindCount()
  expect(get).not.toHaveBeenCalled()
})
