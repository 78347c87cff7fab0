import AsyncStorage from '@react-native-async-storage/async-storage'
import type { loginClientModel as Model } from './loginClientModel'

jest.mock('@/platform/splashModule', () => ({ splashModule: { setSplashOpen: jest.fn() } }))

const listener = jest.fn()

/** Simulates a start of the app with this session in the phone's storage. */
async function restart(stored?: string) {
  jest.resetModules()
  listener.mockClear()
  await AsyncStorage.clear()
  if (stored) await AsyncStorage.setItem('client_info', stored)
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage)
  const { loginState } = require('./loginState') as typeof import('./loginState')
  loginState.on((client) => listener(client.toJS()))
  const { loginClientModel } = require('./loginClientModel') as { loginClientModel: typeof Model }
  return { session: new loginClientModel(), loginState }
}

const storedName = async () => JSON.parse((await AsyncStorage.getItem('client_info')) ?? '{}').name

test.each([
  ['nothing', undefined, 0],
  ['a user', '{"clientId":5,"name":"小麦"}', 5],
  ['a record without an id', '{"name":"小麦"}', 0],
  ['a damaged text', '{"clientId":', 0],
])('with %s stored, starts as that user or a guest, and notifies listeners once', async (_name, stored, clientId) => {
  const log = jest.spyOn(console, 'error').mockImplementation()
  const { session, loginState } = await restart(stored)
  expect(await loginState.checkLogin()).toBe(clientId !== 0)
  await session.getInitPromise()
  expect(listener.mock.calls).toEqual([[expect.objectContaining({ clientId })]])
  expect(log).toHaveBeenCalledTimes(stored?.endsWith(':') ? 1 : 0)
  log.mockRestore()
})

test('stores a login and notifies listeners, but does neither for a newer record of the same user', async () => {
  const { session } = await restart('{"clientId":5,"name":"a"}')
  await session.getInitPromise()
  listener.mockClear()
  session.set({ clientId: 5, name: 'b' })
  session.set({ clientId: 5, name: 'c' })
  session.update({ clientId: 5, name: 'd', image: '' })
  session.update({ clientId: 6, name: 'e', image: '' })
  expect(session.get().toJS()).toEqual({ clientId: 5, name: 'd', image: '' })
  expect(listener).toHaveBeenCalledTimes(1)
  expect(await storedName()).toBe('b')
})

test('clears a member’s data before listeners learn of the next user, but not when the session has expired', async () => {
  const { session } = await restart()
  const { onUserLeave, onUserChange, userState } = require('./userState') as typeof import('./userState')
  const events: unknown[] = []
  const take = () => events.splice(0).join()
  onUserLeave(() => events.push('clear'))
  listener.mockImplementation(({ clientId }) => events.push(clientId))
  onUserChange((now, former) => events.push(`${former.state} → ${now.state}`))
  session.set({ clientId: 5 })
  session.set({ clientId: 6 })
  expect(take()).toBe('5,unread → member,clear,6,member → member')
  userState.applyEvent('refusal')
  expect(take()).toBe('0,member → ended')
  session.set({ clientId: 6 })
  expect(take()).toBe('6,ended → member')
  session.set(null)
  expect(take()).toBe('clear,0,member → guest')
})

test.each([
  [2, false],
  [48, true],
])('whether an account created %i hours ago gets a splash screen: %s', async (hours, isOpen) => {
  const { session } = await restart()
  const { userState } = require('./userState') as typeof import('./userState')
  const { hideSplashForNewUsers } = require('./hideSplashForNewUsers') as typeof import('./hideSplashForNewUsers')
  const { splashModule } = require('@/platform/splashModule')
  const { format } = require('@/core/util/dates') as typeof import('@/core/util/dates')
  const createTime = format(new Date(Date.now() - hours * 3_600_000), 'yyyy-MM-dd hh:mm:ss')
  session.set({ clientId: 5, createTime })
  hideSplashForNewUsers(userState.get())
  expect(splashModule.setSplashOpen.mock.calls).toEqual([[isOpen]])
})
