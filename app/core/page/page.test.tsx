import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { DeviceEventEmitter } from 'react-native'
import { privacyConsent } from '@/core/device/privacyConsent'
import { ProgressHUD } from '@/core/dialog/ProgressHUD'
import { Controllers } from '@/core/framework/createClass'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { RetryingImage } from '@/core/image/RetryingImage'
import { loginClientModel } from '@/core/session/loginClientModel'
import { Text } from '@/core/style/Text'
import { systemModule } from '@/platform/system'
import { toast } from '@/platform/toast'
import { AppNavigator } from './AppNavigator'
import { linkOpener } from './linkOpener'
import { page } from './page'
import { eager, lazy, membersOnly, type RouterTable, singleInstance } from './routerTable'

const pageOf = (text: string) => eager(() => <Text>{text}</Text>)

/** A page whose data changes while its screen is still sliding in. */
const CountController = Controllers.createClass({
  count: 0,
  initialize() {
    this.loadView(CountView)
  },
  onCreate() {
    this.count = 1
    setTimeout(() => {
      this.count = 2
      this.__update()
    })
  },
  render() {
    return { count: this.count }
  },
})
type CountController = InstanceType<typeof CountController>
const CountView = ({ count }: PageProps<CountController>) => <Text>{count}</Text>

/** The controllers of all activity screens, in the order of their creation. */
const hosts: { isOnTop(): boolean }[] = []
const load = jest.fn()
const ActivityController = Controllers.createClass({
  initialize() {
    hosts.push(this)
    this.loadView(ActivityView)
  },
  onCreate: () => page.markCurrentRoute(),
  onShow: () => load(),
  render: () => ({}),
})
const ActivityView = () => <Text>活动</Text>

const fetchPage = jest.fn()
let showNotices = () => {}
const notices = new Promise<() => ReactNode>((resolve) => {
  showNotices = () => resolve(() => <Text>通知</Text>)
})

const routers = {
  index: [
    { path: 'index', controller: pageOf('首页') },
    { path: 'live', controller: eager(ActivityController) },
  ],
  login: pageOf('登录'),
  'recipe/(:num)': pageOf('食谱'),
  'client/(:num)': membersOnly(pageOf('我')),
  'comment/(:num)': eager(CountController),
  'activity/(:num)': eager(ActivityController),
  learn: eager(() => (
    <>
      <RetryingImage testID="cover" source={{ uri: 'https://a.test/cake.jpg' }} />
      <LazyNavContainer>
        <Text>课程</Text>
      </LazyNavContainer>
    </>
  )),
  'recipe/(:num)/edit': singleInstance(eager(ActivityController)),
  rank: lazy(fetchPage),
  'link/(:any)': pageOf('网页'),
  'notice/(:num)': lazy(() => notices),
} satisfies RouterTable

const session = new loginClientModel()
const opened = () => page.getCurrentRoutes().map((route) => route.params?.url?.split('/').slice(3).join('/') || 'tabs')
/** Waits until the transition has ended, as users do before their next tap. */
const settle = () => act(async () => jest.advanceTimersByTime(500))
const run = async (task: () => unknown) => {
  await act(async () => void task())
  await settle()
}
const pressBack = () => run(() => DeviceEventEmitter.emit('hardwareBackPress'))

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  session.set(null)
  page.setRouter(routers)
  render(<AppNavigator routers={routers} onChangeUrl={page.onChangeUrl} />)
  await settle()
})

test('returns to the open screen when the same editor is opened again', async () => {
  for (const address of ['recipe/1/edit', 'recipe/1', 'recipe/2/edit', 'recipe/1/edit/?isEdit=true'] as const) {
    await run(() => page.go(address))
  }
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2/edit', 'recipe/1/edit/?isEdit=true'])
  expect(hosts.splice(0)).toHaveLength(2)
  await pressBack()
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2/edit'])
})

test('opens one screen when an address is opened twice at once, also for guests who have to log in', async () => {
  await run(() => Promise.all([page.go('recipe/1'), page.go('recipe/1'), page.go('recipe/2')]))
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2'])
  await run(() => Promise.all([page.go('client/5'), page.go('client/5')]))
  expect(opened().slice(3)).toEqual(['login?redirect=client%2F5'])

  session.set({ clientId: 5 })
  await run(() => Promise.all([page.replaceCurrent('client/5'), page.go('client/5')]))
  expect(opened().slice(3)).toEqual(['client/5'])
})

test('a tap on a notice or ad without a link opens nothing', async () => {
  for (const link of ['', undefined as unknown as string]) await run(() => page.go(link))
  expect(opened()).toEqual(['tabs'])
})

test.each<[string, string, string]>([
  ['a page', 'activity/1', 'pqo://app/activity/1'],
  ['a page opened by a deep link', 'pqo://app/activity/1?from=a', '/activity/1?from=a'],
  ['a tab', 'live', 'pqo://app/live'],
])(
  '%s that is already open reloads for a notification, and ignores a tap on its link',
  async (_case, address, again) => {
    await run(() => page.go(address))
    const before = opened()
    load.mockClear()
    await run(() => page.go(again))
    expect(load).not.toHaveBeenCalled()
    await run(() => page.openFromOutside(again))
    expect(load).toHaveBeenCalledTimes(1)
    expect(opened()).toEqual(before)
  },
)

test('a notification reloads the current screen if its latest address matches, or opens a new screen', async () => {
  await run(() => page.go('activity/1'))
  await run(() => page.updateCurrentUrl<string>('pqo://app/activity/2'))
  load.mockClear()
  await run(() => page.openFromOutside('activity/2'))
  expect(load).toHaveBeenCalledTimes(1)
  await run(() => page.openFromOutside('activity/1'))
  await run(() => page.openFromOutside('activity/2'))
  expect(opened()).toEqual(['tabs', 'activity/2', 'activity/1', 'activity/2'])
})

test('asks users who have declined the privacy policy to accept it before they log in', async () => {
  jest.spyOn(privacyConsent, 'isBasic').mockReturnValueOnce(true)
  await run(() => page.go('client/5'))
  expect(opened()).toEqual(['tabs'])
  await run(() => fireEvent.press(screen.getByText('同意并开启完整功能')))
  expect(toast.show).toHaveBeenCalledWith('已同意《隐私政策》，请重新操作')
  await run(() => page.go('client/5'))
  expect(opened()).toEqual(['tabs', 'login?redirect=client%2F5'])
})

test('renders data that arrives during a transition after the transition has ended', async () => {
  await act(async () => void page.go('comment/1'))
  await act(async () => jest.advanceTimersByTime(10))
  expect(screen.getByText('1')).toBeTruthy()
  await settle()
  expect(screen.getByText('2')).toBeTruthy()
})

test('replaceMark closes the screens of a flow and replaces the marked screen, but never the tabs', async () => {
  for (const isFromTabs of [true, false]) {
    if (!isFromTabs) await run(() => page.go('recipe/1'))
    page.markCurrentRoute()
    await run(() => page.go('recipe/2'))
    await run(() => page.go('recipe/3'))
    await run(() => page.replaceMark('comment/4'))
    expect(opened()).toEqual(['tabs', 'comment/4'])
    await run(() => page.backToTop())
  }
})

test('a login within a flow returns to the flow, which then returns to the screen where it began', async () => {
  const finish = () => run(() => page.backToMark())
  const onReturn = jest.fn()
  await run(() => page.go('recipe/1'))
  page.markCurrentRoute()
  await run(() => page.go('recipe/2'))
  await run(() => page.checkLogin(null, false, undefined, onReturn))
  // The second tap of a double tap.
  await run(() => page.checkLogin())
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2', 'login'])
  await finish()
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2'])
  expect(onReturn).toHaveBeenCalledTimes(1)
  await finish()
  expect(opened()).toEqual(['tabs', 'recipe/1'])
})

test('a login on a screen above the login page leads back to that screen', async () => {
  await run(() => page.go('client/5'))
  await run(() => page.go('recipe/1'))
  await run(() => page.checkLogin())
  expect(opened()).toEqual(['tabs', expect.stringMatching(/^login\?redirect=.*recipe%2F1$/)])
})

test('forgets the marked screen when the user goes back without logging in', async () => {
  const onReturn = jest.fn()
  await run(() => page.go('recipe/1'))
  await run(() => page.checkLogin(null, false, undefined, onReturn))
  await run(() => page.back())
  await run(() => page.go('recipe/2'))
  await run(() => page.go('recipe/3'))
  await run(() => page.backToMark())
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2'])
  expect(onReturn).not.toHaveBeenCalled()
})

test('a page that marks itself in onCreate stays marked for several flows', async () => {
  await run(() => page.go('recipe/1'))
  await run(() => page.go('activity/1'))
  for (const step of [1, 2]) {
    await run(() => page.go(`recipe/${step}`))
    await run(() => page.go('comment/1'))
    await run(() => page.backToMark())
    expect(opened()).toEqual(['tabs', 'recipe/1', 'activity/1'])
  }
})

test('isOnTop tells apart two screens with the same address', async () => {
  hosts.length = 0
  const seen = () => hosts.map((host) => host.isOnTop())
  await run(() => page.go('live'))
  expect(seen()).toEqual([true])
  await run(() => page.go('activity/1'))
  await run(() => page.go('recipe/1'))
  await run(() => page.go('activity/1'))
  expect(seen()).toEqual([false, false, true])
  await run(() => page.back(2))
  expect(seen()).toEqual([false, true, false])
})

test('unmounts lazy content and releases images while their screen is far below the top of the stack', async () => {
  session.set({ clientId: 5 })
  await run(() => page.go('learn'))
  const isDrawn = () => Boolean(screen.queryByText('课程', { includeHiddenElements: true }))
  const hasPicture = () => Boolean(screen.getByTestId('cover', { includeHiddenElements: true }).props.source?.length)
  const seen = []
  for (const step of [() => page.go('recipe/1'), () => page.go('recipe/2')]) {
    await run(step)
    seen.push([isDrawn(), hasPicture()])
  }
  // Images load at once on the way back, the other content after a delay.
  await act(async () => page.back())
  seen.push([isDrawn(), hasPicture()])
  await settle()
  seen.push([isDrawn(), hasPicture()])
  expect(seen).toEqual([
    [true, true],
    [false, false],
    [false, true],
    [true, true],
  ])
})

test('shows a message when the code of a page fails to load, and loads it again on the next tap', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  fetchPage.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(() => <Text>排行榜</Text>)
  await run(() => page.go('rank'))
  expect(toast.show).toHaveBeenCalledWith('页面加载失败，请重试')
  expect(page.getCurrentUrl()).toBe('index')
  await run(() => page.go('rank'))
  expect(screen.getByText('排行榜')).toBeTruthy()
})

test('shows the spinner while a page loads, and cancels it when the user goes back or opens another page', async () => {
  const isSpinning = () => screen.UNSAFE_getByType(ProgressHUD).props.isVisible
  await run(() => page.go('recipe/2'))
  await run(() => page.go('notice/1'))
  expect(isSpinning()).toBe(true)
  await pressBack()
  expect(isSpinning()).toBe(false)
  await run(() => page.go('notice/1'))
  await run(() => page.go('recipe/1'))
  await run(showNotices)
  expect(isSpinning()).toBe(false)
  expect(opened()).toEqual(['tabs', 'recipe/2', 'recipe/1'])
})

test('shows the spinner while a short link is resolved, and opens nothing if the user goes back', async () => {
  let answer = (_isHandedOver: boolean) => {}
  const target = new Promise<boolean>((resolve) => {
    answer = resolve
  })
  jest.spyOn(linkOpener, 'openURL').mockReturnValueOnce(target)
  await run(() => page.go('/link/1'))
  expect(screen.UNSAFE_getByType(ProgressHUD).props.isVisible).toBe(true)
  await pressBack()
  await run(() => answer(false))
  expect(opened()).toEqual(['tabs'])
})

test('a double tap on a back button closes only one screen', async () => {
  for (const address of ['recipe/1', 'recipe/2', 'recipe/3']) await run(() => page.go(address))
  await act(async () => void page.back())
  await act(async () => jest.advanceTimersByTime(200))
  await run(() => page.back())
  expect(opened()).toEqual(['tabs', 'recipe/1', 'recipe/2'])
  await run(() => page.back())
  expect(opened()).toEqual(['tabs', 'recipe/1'])
})

test('the phone button closes the top overlay or screen; on the home screen, two presses exit the app', async () => {
  const exit = jest.spyOn(systemModule, 'exitApp').mockImplementation()
  await run(() => page.go('recipe/1'))
  await run(() => page.showView(<Text>提示</Text>))
  await pressBack()
  expect(screen.queryByText('提示')).toBeNull()
  expect(opened()).toEqual(['tabs', 'recipe/1'])
  await pressBack()
  expect(opened()).toEqual(['tabs'])

  await pressBack()
  await settle()
  await settle()
  await pressBack()
  expect(jest.mocked(toast.show).mock.calls).toEqual([['再按一次返回键退出应用'], ['再按一次返回键退出应用']])
  expect(exit).not.toHaveBeenCalled()
  await pressBack()
  expect(exit).toHaveBeenCalled()
})
