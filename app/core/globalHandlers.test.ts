import { privacyConsent } from '@/core/device/privacyConsent'
import * as tips from '@/core/dialog/tips'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { mountedLists } from '@/core/list/mountedLists'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { shouldIgnoreTouch } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { connectionMonitor } from '@/platform/connectionMonitor'
import { toast } from '@/platform/toast'
import { registerGlobalHandlers } from './globalHandlers'
import { http } from './http/http'
import { fetchData } from './http/requests'

jest.mock('@/core/dialog/tips')
jest.mock('@/core/page/page', () => ({
  page: {
    getCurrentUrl: jest.fn(),
    getCurrentRoutes: jest.fn(),
    markCurrentRoute: jest.fn(),
    go: jest.fn(),
    navigate: jest.fn(() => new Promise(setImmediate)),
    promptAgreePrivacy: jest.fn(),
    isForMembers: jest.fn(({ name }) => name === 'account'),
    isLoggingIn: jest.fn(() => false),
    reload: jest.fn(),
  },
}))

const LOGIN_REQUIRED_RESPONSE = { code: 10001, msg: '请先登录' }
const session = new loginClientModel()
const clientId = () => session.get().get('clientId')
let report: (state: string) => void

/** For each path with a pending request, a function that responds to the request with the given body. */
const respondByPath = new Map<string, (body: object) => void>()

/** Sends a request with `load`. Returns a function that responds to it, and resolves to the result of `load`. */
async function send(path: string, load: (path: string) => Promise<unknown> = fetchData.onTap) {
  const data = load(path)
  await new Promise(setImmediate)
  return (body: object) => {
    respondByPath.get(path)?.({ code: 0, msg: '', data: null, ...body })
    return data
  }
}
const answer = async (body: object, path = '/any', load?: (path: string) => Promise<unknown>) =>
  (await send(path, load))(body)

beforeAll(() => {
  jest.spyOn(toast, 'show').mockImplementation()
  jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(http, 'start').mockResolvedValue()
  jest.spyOn(connectionMonitor, 'subscribe').mockImplementation((listener) => {
    report = listener
    return () => {}
  })
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (address) =>
      new Promise((resolve) => {
        const path = new URL(String(address)).pathname.replace('/api', '')
        respondByPath.set(path, (body) => resolve(new Response(JSON.stringify(body))))
      }),
  )
  registerGlobalHandlers()
})

beforeEach(() => {
  session.set(null)
  jest.clearAllMocks()
  jest.mocked(page.getCurrentUrl).mockReturnValue('/recipe/5')
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'a', name: 'index' }])
})

test('opens the login page once when the server requires a login, and marks the page to return to', async () => {
  await answer(LOGIN_REQUIRED_RESPONSE, '/login/isRegister')
  expect(page.navigate).not.toHaveBeenCalled()
  await Promise.all([answer(LOGIN_REQUIRED_RESPONSE, '/dish/add'), answer(LOGIN_REQUIRED_RESPONSE, '/dish/like')])
  expect(page.markCurrentRoute).toHaveBeenCalledTimes(1)
  expect(jest.mocked(page.navigate).mock.calls).toEqual([['login']])
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'b', name: 'login' }])
  await answer(LOGIN_REQUIRED_RESPONSE, '/dish/add')
  expect(page.navigate).toHaveBeenCalledTimes(1)
})

test('asks users who have declined the privacy policy to accept it when the server requires a login', async () => {
  jest.spyOn(privacyConsent, 'isBasic').mockReturnValueOnce(true)
  await answer(LOGIN_REQUIRED_RESPONSE, '/client/follow')
  expect(page.promptAgreePrivacy).toHaveBeenCalledTimes(1)
  expect(page.navigate).not.toHaveBeenCalled()
})

test('after a guest has closed the login page, it opens again for their taps, not for page loads', async () => {
  const isLed = async (load: typeof fetchData.onTap) => {
    jest.mocked(page.navigate).mockClear()
    await answer(LOGIN_REQUIRED_RESPONSE, '/mine', load)
    return jest.mocked(page.navigate).mock.calls.length > 0
  }
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'mine', name: 'account' }])
  expect([await isLed(fetchData), await isLed(fetchData), await isLed(fetchData.onTap)]).toEqual([true, false, true])
  const screens = (name: string) => ({ key: 'root', routes: [{ key: 'mine', name }] })
  const early = await send('/mine')
  navigationStateListenerCenter.dispatch(screens('login'), screens('account'))
  jest.mocked(page.navigate).mockClear()
  await early(LOGIN_REQUIRED_RESPONSE)
  expect(page.navigate).not.toHaveBeenCalled()
  // The user hasn't touched the screen since the login page closed, so the page itself is repeating its failed request.
  expect(await isLed(fetchData.onTap)).toBe(false)
  shouldIgnoreTouch(performance.now())
  expect(await isLed(fetchData.onTap)).toBe(true)
  session.set({ clientId: 5 })
  expect(await isLed(fetchData)).toBe(true)
})

test('a page load does not reopen the login page that a guest has opened by a tap and closed since', async () => {
  const screens = (name: string) => ({ key: 'root', routes: [{ key: name, name }] })
  const answerLate = await send('/feed', fetchData)
  navigationStateListenerCenter.dispatch(screens('login'), screens('index'))
  await answerLate(LOGIN_REQUIRED_RESPONSE)
  expect(page.navigate).not.toHaveBeenCalled()
})

test('reloads the page after a login, unless the login page is still open', () => {
  jest.mocked(page.isLoggingIn).mockReturnValueOnce(true)
  session.set({ clientId: 5 })
  expect(page.reload).not.toHaveBeenCalled()
  session.set(null)
  session.set({ clientId: 5 })
  expect(page.reload).toHaveBeenCalledTimes(1)
})

test('logs the user out and opens the login page once when the session has expired', async () => {
  session.set({ clientId: 5 })
  const [first, second, third] = [await send('/a'), await send('/b'), await send('/c')]
  const tellLate = await send('/login/islogin', () => session.fetch())
  await first(LOGIN_REQUIRED_RESPONSE)
  expect(clientId()).toBe(0)
  expect(toast.show).toHaveBeenCalledWith('请先登录')
  await second(LOGIN_REQUIRED_RESPONSE)
  await third({ data: { client: { clientId: 5 } } })
  await tellLate({ data: { clientId: 5 } })
  expect(clientId()).toBe(0)
  expect(toast.show).toHaveBeenCalledTimes(1)
  expect(jest.mocked(page.navigate).mock.calls).toEqual([['login']])
})

test.each([0, 5])('asks nobody to log in when the app only checks who is logged in (stored id: %i)', async (stored) => {
  session.set({ clientId: stored })
  await answer(LOGIN_REQUIRED_RESPONSE, '/login/islogin', () => session.fetch())
  expect(clientId()).toBe(0)
  expect(page.navigate).not.toHaveBeenCalled()
})

test('opens the login page over a members-only page when a response says that nobody is logged in', async () => {
  jest.mocked(page.getCurrentRoutes).mockReturnValue([{ key: 'mine', name: 'account' }])
  session.set({ clientId: 5 })
  await answer({ data: { client: null } })
  expect(jest.mocked(page.navigate).mock.calls).toEqual([['login']])
})

test('still delivers pending responses after another request has shown that the session is expired', async () => {
  session.set({ clientId: 5 })
  const [feed, reminds] = [await send('/feed'), await send('/remind')]
  await reminds(LOGIN_REQUIRED_RESPONSE)
  expect(await feed({ data: 'recipes' })).toBe('recipes')
})

test('loads a record again after the login if it failed because the session had expired', async () => {
  session.set({ clientId: 5 })
  const record = new LoadedRecord<{ text: string }>({ change() {} }, '/answer')
  expect(await answer(LOGIN_REQUIRED_RESPONSE, '/answer', () => record.fetch())).toBe(false)
  await answer({ data: { text: '少放糖' } }, '/answer', async () => session.set({ clientId: 5 }))
  await new Promise(setImmediate)
  expect(record.get().get('text')).toBe('少放糖')
})

test('ignores a “login required” response to a request that was sent before the login', async () => {
  const answerLate = await send('/a')
  session.set({ clientId: 5 })
  await answerLate(LOGIN_REQUIRED_RESPONSE)
  expect(clientId()).toBe(5)
  expect(page.navigate).not.toHaveBeenCalled()
})

test.each<[string, number, string, unknown, object?]>([
  ['delivers no data requested by the previous member', 5, '/remind', undefined],
  ['shows no error of a request by the previous member', 5, '/remind', undefined, { code: 1, msg: '太快了' }],
  ['delivers data requested by a guest', 0, '/remind', 'badge'],
  ['delivers the response to the logout itself', 5, '/login/logout', 'badge'],
])('after another user has logged in, %s', async (_who, asker, path, given, failure = {}) => {
  session.set({ clientId: asker })
  const answerLate = await send(path)
  session.set(null)
  session.set({ clientId: 6 })
  expect(await answerLate({ data: 'badge', ...failure })).toBe(given)
  expect(toast.show).not.toHaveBeenCalled()
})

test('opens the appeal page when the account is blocked', async () => {
  await answer({ code: 10002 })
  expect(page.go).toHaveBeenCalledWith('appeal')
})

test('updates the session from a user record in a response, ends it on null, ignores partial records', async () => {
  await answer({ data: { client: { clientId: '5', name: '小麦' } } })
  expect(session.get().get('name')).toBe('小麦')
  await answer({ data: { client: { image: '' } } })
  await answer({ data: [] })
  expect(clientId()).toBe(5)
  const answerLate = await send('/late')
  await answer({ data: { client: null } })
  await answerLate({ data: { client: { clientId: 5 } } })
  expect(clientId()).toBe(0)
})

test('shows task notices on all pages except the daily sign-in page', async () => {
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

test('tells the user when the network is lost and restored, and then reloads the page', () => {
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

test.each([
  ['the network is back', 'none', 'wifi'],
  ['the phone changes from Wi-Fi to mobile data', 'wifi', 'cellular'],
])(
  'retries failed loads when %s, and again 3 seconds later, and reloads the page whenever one had failed',
  (_name, former, next) => {
    jest.useFakeTimers()
    const retryIfFailed = jest.fn(() => true)
    const list = { patchAll() {}, removeAll() {}, retryIfFailed }
    report(former)
    jest.runAllTimers()
    mountedLists.add(list)
    jest.mocked(page.reload).mockClear()
    report(next)
    expect(retryIfFailed).toHaveBeenCalledTimes(1)
    expect(page.reload).toHaveBeenCalledTimes(1)
    jest.advanceTimersByTime(3000)
    expect(page.reload).toHaveBeenCalledTimes(2)

    report(former)
    report(next)
    retryIfFailed.mockReturnValue(false)
    jest.mocked(page.reload).mockClear()
    jest.advanceTimersByTime(3000)
    expect(page.reload).not.toHaveBeenCalled()
    jest.useRealTimers()
  },
)
