import * as tips from '@/core/dialog/tips'
import { everywhere } from '@/core/list/everywhere'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { isMisled } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { network } from '@/platform/network'
import { toast } from '@/platform/toast'
import { ask } from './http/ask'
import { http } from './http/http'
import { startReactions } from './reactions'

jest.mock('@/core/dialog/tips')
jest.mock('@/core/page/page', () => ({
  page: {
    getCurrentUrl: jest.fn(),
    getCurrentRoutes: jest.fn(),
    markCurrentRoute: jest.fn(),
    go: jest.fn(),
    navigate: jest.fn(() => new Promise(setImmediate)),
    backToTop: jest.fn(),
    closeAll: jest.fn(),
    isForMembers: jest.fn(({ name }) => name === 'account'),
    isLoggingIn: jest.fn(() => false),
    reload: jest.fn(),
  },
}))

const LOGIN_REQUIRED = { code: 10001, msg: '请先登录' }
const session = new loginClientModel()
const clientId = () => session.get().get('clientId')
let report: (state: string) => void

/** Each request waits here for its answer. */
const waiting = new Map<string, (body: object) => void>()

/** Asks the service. What it gives answers the request, and then resolves to what the caller gets. */
async function send(path: string, load: (path: string) => Promise<unknown> = ask.onTap) {
  const data = load(path)
  await new Promise(setImmediate)
  return (body: object) => {
    waiting.get(path)?.({ code: 0, msg: '', data: null, ...body })
    return data
  }
}
const answer = async (body: object, path = '/any', load?: typeof ask.onTap) => (await send(path, load))(body)

beforeAll(() => {
  jest.spyOn(toast, 'show').mockImplementation()
  jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(http, 'start').mockResolvedValue()
  jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    report = listener
    return () => {}
  })
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (address) =>
      new Promise((resolve) => {
        const path = new URL(String(address)).pathname.replace('/api', '')
        waiting.set(path, (body) => resolve(new Response(JSON.stringify(body))))
      }),
  )
  startReactions()
})

beforeEach(() => {
  session.set(null)
  jest.clearAllMocks()
  jest.mocked(page.getCurrentUrl).mockReturnValue('/recipe/5')
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'a', name: 'index' }])
})

test('a refused guest is led to the login page, once and from where the user was', async () => {
  await answer(LOGIN_REQUIRED, '/login/isRegister')
  expect(page.navigate).not.toHaveBeenCalled()
  await Promise.all([answer(LOGIN_REQUIRED, '/dish/add'), answer(LOGIN_REQUIRED, '/dish/like')])
  expect(page.markCurrentRoute).toHaveBeenCalledTimes(1)
  expect(jest.mocked(page.navigate).mock.calls).toEqual([['login']])
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'b', name: 'login' }])
  await answer(LOGIN_REQUIRED, '/dish/add')
  expect(page.navigate).toHaveBeenCalledTimes(1)
})

test('a guest who comes back without a login is led there again by what he does, not by what a page loads', async () => {
  const isLed = async (load: typeof ask.onTap) => {
    jest.mocked(page.navigate).mockClear()
    await answer(LOGIN_REQUIRED, '/mine', load)
    return jest.mocked(page.navigate).mock.calls.length > 0
  }
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'mine', name: 'account' }])
  expect([await isLed(ask), await isLed(ask), await isLed(ask.onTap)]).toEqual([true, false, true])
  const screens = (name: string) => ({ key: 'root', routes: [{ key: name, name }] })
  const early = await send('/mine')
  navigationStateListenerCenter.dispatch(screens('login'), screens('account'))
  jest.mocked(page.navigate).mockClear()
  await early(LOGIN_REQUIRED)
  expect(page.navigate).not.toHaveBeenCalled()
  // What failed before the login page came is tried again by the page.
  expect(await isLed(ask.onTap)).toBe(false)
  isMisled(performance.now())
  expect(await isLed(ask.onTap)).toBe(true)
  session.set({ clientId: 5 })
  expect(await isLed(ask)).toBe(true)
})

test('a screen loads anew when a login or a logout succeeds after the step back to it', () => {
  jest.mocked(page.isLoggingIn).mockReturnValueOnce(true)
  session.set({ clientId: 5 })
  expect(page.reload).not.toHaveBeenCalled()
  session.set(null)
  expect(page.reload).toHaveBeenCalledTimes(1)
  session.set({ clientId: 5 })
  expect(page.reload).toHaveBeenCalledTimes(2)
})

test('a user whom the service has forgotten is logged out and led to the login page, once', async () => {
  session.set({ clientId: 5 })
  const [first, second, third, fourth] = [await send('/a'), await send('/b'), await send('/c'), await send('/d')]
  const tellLate = await send('/login/islogin', () => session.fetch())
  await first(LOGIN_REQUIRED)
  expect(clientId()).toBe(0)
  expect(toast.show).toHaveBeenCalledWith('请先登录')
  await second(LOGIN_REQUIRED)
  session.set({ clientId: 5 })
  await third(LOGIN_REQUIRED)
  await fourth({ data: { client: null } })
  await tellLate({ data: { clientId: 0 } })
  expect(clientId()).toBe(5)
  expect(toast.show).toHaveBeenCalledTimes(1)
  expect(jest.mocked(page.navigate).mock.calls).toEqual([['login']])
})

test('a member’s page leads to the login when the service tells that nobody is logged in any more', async () => {
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'mine', name: 'account' }])
  session.set({ clientId: 5 })
  await answer({ data: { client: null } })
  expect(jest.mocked(page.navigate).mock.calls).toEqual([['login']])
})

test('what a member has asked for still arrives when the session turns out to have expired', async () => {
  session.set({ clientId: 5 })
  const [feed, reminds] = [await send('/feed'), await send('/remind')]
  await reminds(LOGIN_REQUIRED)
  expect(await feed({ data: 'recipes' })).toBe('recipes')
})

test('a refusal from before the login ends nothing', async () => {
  const answerLate = await send('/a')
  session.set({ clientId: 5 })
  await answerLate(LOGIN_REQUIRED)
  expect(clientId()).toBe(5)
  expect(page.navigate).not.toHaveBeenCalled()
})

test.each<[string, number, string, unknown, object?]>([
  ['who has left', 5, '/remind', undefined],
  ['who has left, and it fails', 5, '/remind', undefined, { code: 1, msg: '太快了' }],
  ['who was a guest', 0, '/remind', 'badge'],
  ['who logs out with it', 5, '/login/logout', 'badge'],
])('what was asked for by somebody %s', async (_who, asker, path, given, failure = {}) => {
  session.set({ clientId: asker })
  const answerLate = await send(path)
  session.set(null)
  session.set({ clientId: 6 })
  expect(await answerLate({ data: 'badge', ...failure })).toBe(given)
  expect(toast.show).not.toHaveBeenCalled()
})

test('a blocked account is led to its appeal', async () => {
  await answer({ code: 10002 })
  expect(page.go).toHaveBeenCalledWith('appeal')
})

test('an answer with the user refreshes the session, null ends it, half a record changes nothing', async () => {
  await answer({ data: { client: { clientId: 5, name: '小麦' } } })
  expect(session.get().get('name')).toBe('小麦')
  await answer({ data: { client: { image: '' } } })
  await answer({ data: [] })
  expect(clientId()).toBe(5)
  const answerLate = await send('/late')
  await answer({ data: { client: null } })
  await answerLate({ data: { client: { clientId: 5 } } })
  expect(clientId()).toBe(0)
})

test('notices about tasks appear everywhere but on the sign-in page', async () => {
  const notify = (remindType: number | string) => answer({ remindPoint: { data: [{ remindType, text: '任务完成' }] } })
  await notify(15)
  expect(toast.show).toHaveBeenCalledWith('任务完成')
  await notify('3')
  expect(tips.openTopTip).toHaveBeenCalledWith('任务完成')
  await notify(12)
  jest.mocked(page.getCurrentUrl).mockReturnValue('/signinWheel')
  await notify(3)
  expect(tips.openTopTip).toHaveBeenCalledTimes(1)
})

test('the user hears when the network goes and comes back, and the page loads again', () => {
  jest.useFakeTimers()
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
  jest.useRealTimers()
})

test('what fails while the network is just coming back loads again by itself', () => {
  jest.useFakeTimers()
  const loadFailed = jest.fn()
  const list = { patchAll() {}, removeAll() {}, loadFailed }
  everywhere.add(list)
  for (const state of ['none', 'wifi']) report(state)
  expect(loadFailed).toHaveBeenCalledTimes(1)
  jest.advanceTimersByTime(3000)
  expect(loadFailed).toHaveBeenCalledTimes(2)
  jest.useRealTimers()
})
