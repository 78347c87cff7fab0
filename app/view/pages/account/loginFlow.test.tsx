import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppNavigator } from '@/core/page/AppNavigator'
import { page } from '@/core/page/page'
import { eager, membersOnly, type RouterTable } from '@/core/page/routerTable'
import { loginClientModel } from '@/core/session/loginClientModel'
import { cookies } from '@/platform/cookies'
import { LoginController } from './login/LoginController'
import { closeLoginFlow } from './loginFlow'

const blank = eager(() => null)
const routers = {
  index: [{ path: 'index', controller: blank }],
  login: eager(LoginController),
  pqoLogin: blank,
  draft: membersOnly(blank),
  'remind/all': membersOnly(blank),
} satisfies RouterTable

const openedAfter = async (task: () => unknown) => {
  await act(async () => void task())
  for (let i = 0; i < 4; i++) await act(async () => jest.advanceTimersByTime(500))
  return page.getCurrentRoutes().map(({ name }) => name)
}
const logIn = () => {
  new loginClientModel().set({ clientId: 5 })
  return closeLoginFlow()
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(cookies, 'clear').mockReturnValue(undefined)
  new loginClientModel().set(null)
  page.setRouter(routers)
  render(<AppNavigator routers={routers} onChangeUrl={page.onChangeUrl} />)
})

test('a login opens the page of the notification that was tapped last', async () => {
  expect(await openedAfter(() => page.go('draft'))).toEqual(['tabs', 'login'])
  expect(await openedAfter(() => page.openFromOutside('remind/all'))).toEqual(['tabs', 'login'])
  fireEvent.press(screen.getByLabelText('同意'))
  expect(await openedAfter(() => fireEvent.press(screen.getByText('其他登录方式')))).toEqual([
    'tabs',
    'login',
    'pqoLogin',
  ])
  expect(await openedAfter(logIn)).toEqual(['tabs', 'remind/all'])
})
