import { createModel } from '@/core/framework/createClass'
import { userState } from '@/core/session/userState'
import { mockServer } from '@/testing/mockServer'
import { remindModel } from './remindModel'

const server = mockServer({
  '/remind/getAllRemindNum': { showNum: 8, commentNum: 5, questionNum: 2 },
  '/remind/getAllShowRemindNum': { rewardNum: 1, commentNum: 5, otherNum: 2 },
})

const open = () => createModel(remindModel, { __url: '/', __update: jest.fn() })

test('marks an opened list as read on all screens, and resets the counts after a logout', async () => {
  userState.applyEvent('login', { clientId: 5 })
  const model = open()
  await model.fetchRemindCount()
  await model.fetchAllShowRemindCount()
  model.markRead('comment')
  model.markRead('comment')
  model.markRead('question')
  expect(open().getRemindCount().toJS()).toEqual({ showNum: 3, commentNum: 5, questionNum: 0 })

  userState.applyEvent('logout')
  expect(open().getRemindCount().get('showNum')).toBe(0)
  expect(open().getAllShowRemindCount().get('otherNum')).toBe(0)
})

test('does not request the counts for a guest', async () => {
  server.requests.length = 0
  await open().fetchRemindCount()
  expect(server.requests).toEqual([])
})
