import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { AppNavigator } from '@/core/page/AppNavigator'
import { page } from '@/core/page/page'
import { eager, membersOnly, type RouterTable } from '@/core/page/routerTable'
import { HOST } from '@/core/router/hosts'
import { loginClientModel } from '@/core/session/loginClientModel'
import { mockServer } from '@/testing/mockServer'
import { LinkController } from './LinkController'

const blank = eager(() => null)
const routers = {
  index: [{ path: 'index', controller: blank }],
  login: blank,
  draft: membersOnly(blank),
  'link/(:any)': eager(LinkController),
} satisfies RouterTable

/** Starts the app. All short links lead to `target`. */
function start(target: string) {
  jest.useFakeTimers()
  mockServer({ '/link/get': { link: target, title: '' } })
  page.setRouter(routers)
  render(<AppNavigator routers={routers} onChangeUrl={page.onChangeUrl} />)
}
const openedAfter = async (task: () => unknown) => {
  await act(async () => void task())
  for (let i = 0; i < 4; i++) await act(async () => jest.advanceTimersByTime(500))
  return page.getCurrentRoutes().map(({ name }) => name)
}

test('a short link to a page for members opens it, or lets guests log in or go back', async () => {
  start('/draft')
  expect(await openedAfter(() => page.go('/link/12'))).toEqual(['tabs', 'login'])
  expect(await openedAfter(() => DeviceEventEmitter.emit('hardwareBackPress'))).toEqual(['tabs'])
  new loginClientModel().set({ clientId: 5 })
  expect(await openedAfter(() => page.go('/link/12'))).toEqual(['tabs', 'draft'])
})

test('a short link to a page that only the website has shows that page', async () => {
  start('/invitation?inviteCode=5')
  expect(await openedAfter(() => page.go('/link/12'))).toEqual(['tabs', 'link/(:any)'])
  expect(screen.UNSAFE_getByType('WebView' as never).props.source).toEqual({ uri: `${HOST}/invitation?inviteCode=5` })
})
