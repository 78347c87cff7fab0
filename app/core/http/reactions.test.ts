import { message } from '@/core/dialog/message'
import * as tips from '@/core/dialog/tips'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { network } from '@/platform/network'
import { http, type Reactions, type Success } from './http'
import { startReactions } from './reactions'

jest.mock('@/core/dialog/message')
jest.mock('@/core/dialog/tips')
jest.mock('@/core/page/page', () => ({
  page: {
    getCurrentUrl: jest.fn(),
    getCurrentRoutes: jest.fn(),
    markCurrentRoute: jest.fn(),
    go: jest.fn(),
    reload: jest.fn(),
  },
}))

let reactions: Reactions
let report: (state: string) => void

beforeEach(() => {
  jest.clearAllMocks()
  jest.mocked(page.getCurrentUrl).mockReturnValue('/recipe/5')
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'a', name: 'index' }])
  jest.spyOn(http, 'react').mockImplementation((given) => {
    reactions = given
  })
  jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    report = listener
    return () => {}
  })
  startReactions()
})

const send = () => {
  const onSuccess = reactions.onRequest()
  return (answer: Partial<Success<unknown>>) => onSuccess({ code: 0, msg: '', data: null, ...answer })
}
const succeed = (answer: Partial<Success<unknown>>) => send()(answer)

test('a refused guest is led to the login page, once and from where the user was', () => {
  reactions.onRefusal(10001, 'https://api.test/login/islogin')
  expect(page.go).not.toHaveBeenCalled()
  reactions.onRefusal(10001, 'https://api.test/dish/add')
  expect(page.markCurrentRoute).toHaveBeenCalledTimes(1)
  expect(page.go).toHaveBeenCalledWith('login')
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'b', name: 'login' }])
  reactions.onRefusal(10001, 'https://api.test/dish/add')
  expect(page.go).toHaveBeenCalledTimes(1)
})

test('a blocked account is led to its appeal', () => {
  reactions.onRefusal(10002, 'https://api.test/dish/add')
  expect(page.go).toHaveBeenCalledWith('appeal')
})

test('an answer with the user refreshes the session, null ends it, half a record changes nothing', () => {
  const session = new loginClientModel()
  succeed({ data: { client: { clientId: 5, name: '小麦' } } })
  expect(session.get().get('name')).toBe('小麦')
  succeed({ data: { client: { image: '' } } })
  succeed({ data: [] })
  expect(session.get().get('clientId')).toBe(5)
  const answerLate = send()
  succeed({ data: { client: null } })
  answerLate({ data: { client: { clientId: 5 } } })
  expect(session.get().get('clientId')).toBe(0)
})

test('notices about tasks appear everywhere but on the sign-in page', () => {
  const notify = (remindType: number | string) => succeed({ remindPoint: { data: [{ remindType, text: '任务完成' }] } })
  notify(15)
  expect(message).toHaveBeenCalledWith('任务完成')
  notify('3')
  expect(tips.openTopTip).toHaveBeenCalledWith('任务完成')
  notify(12)
  jest.mocked(page.getCurrentUrl).mockReturnValue('/signinWheel')
  notify(3)
  expect(tips.openTopTip).toHaveBeenCalledTimes(1)
})

test('the user hears when the network goes and comes back, and the page loads again', () => {
  report('wifi')
  report('cellular')
  expect(tips.openTopTip).not.toHaveBeenCalled()
  report('none')
  expect(tips.openErrorTopTip).toHaveBeenCalledWith('网络连接已断开')
  report('unknown')
  expect(tips.openExceptionTopTip).toHaveBeenCalledWith('当前网络存在异常')
  expect(page.reload).not.toHaveBeenCalled()
  report('wifi')
  expect(page.reload).toHaveBeenCalledTimes(1)
  expect(tips.openTopTip).toHaveBeenCalledWith('网络连接已恢复')
})
