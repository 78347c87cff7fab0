import { act, render, screen } from '@testing-library/react-native'
import { AppView } from './AppView'
import { createLoginRedirect } from './page/loginRedirect'
import { page } from './page/page'
import { eager, membersOnly, type RouterTable } from './page/routerTable'
import { userState } from './session/userState'
import { Text } from './style/Text'

jest.mock('./deepLinks', () => ({ _handleInitialLink: jest.fn() }))

const routers = {
  index: [{ path: 'index', controller: eager(() => null) }],
  login: eager(() => null),
  'recipe/(:num)': eager(() => null),
  account: membersOnly(eager(() => null)),
} satisfies RouterTable

const getScreensAfter = async (task: () => unknown) => {
  await act(async () => void task())
  for (let i = 0; i < 4; i++) await act(async () => jest.advanceTimersByTime(500))
  return page.getCurrentRoutes().map(({ name }) => name)
}
const logIn = (clientId: number) => getScreensAfter(() => userState.applyEvent('login', { clientId }))
const expireSession = () => getScreensAfter(() => userState.applyEvent('refusal'))

beforeEach(async () => {
  jest.useFakeTimers()
  userState.applyEvent('logout')
  page.setRouter(routers)
  render(<AppView />)
  await getScreensAfter(() => page.go('/recipe/5'))
})

test('keeps all screens when a guest logs in, and when a member logs in again after the session has expired', async () => {
  const screens = ['tabs', 'recipe/(:num)']
  expect(await logIn(5)).toEqual(screens)
  expect(await expireSession()).toEqual(screens)
  expect(await logIn(5)).toEqual(screens)
})

test('closes all screens and overlays when a member logs out, and when another member logs in', async () => {
  await logIn(5)
  await act(async () => page.showView(<Text>少放糖</Text>))
  expect(await getScreensAfter(() => userState.applyEvent('logout'))).toEqual(['tabs'])
  expect(screen.queryByText('少放糖')).toBeNull()
  await logIn(5)
  await getScreensAfter(() => page.go('/recipe/5'))
  await expireSession()
  expect(await logIn(6)).toEqual(['tabs'])
})

test('returns to a public screen if the user closes the login page, and from a screen for members to the home page', async () => {
  await logIn(5)
  const closeLoginPage = async () => {
    await getScreensAfter(() => page.navigate('/login'))
    return getScreensAfter(() => page.back(1))
  }
  await expireSession()
  expect(await closeLoginPage()).toEqual(['tabs', 'recipe/(:num)'])
  await logIn(5)
  await getScreensAfter(() => page.go('/account'))
  expect(await expireSession()).toEqual(['tabs', 'recipe/(:num)', 'account', 'login'])
  expect(await getScreensAfter(() => page.back(1))).toEqual(['tabs'])
  await logIn(5)
  await getScreensAfter(() => page.go('/account'))
  await getScreensAfter(() => page.go('/recipe/5'))
  await expireSession()
  expect(await closeLoginPage()).toEqual(['tabs', 'account', 'recipe/(:num)'])
  expect(await getScreensAfter(() => page.back(1))).toEqual(['tabs'])
})

test('opens the login page when the session expires, also on a screen where the user has logged in before', async () => {
  await getScreensAfter(() => page.navigate('/login'))
  await logIn(5)
  await getScreensAfter(() => page.back(1))
  await expireSession()
  expect(await getScreensAfter(() => createLoginRedirect()(false))).toEqual(['tabs', 'recipe/(:num)', 'login'])
})
