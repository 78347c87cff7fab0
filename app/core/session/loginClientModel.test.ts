import AsyncStorage from '@react-native-async-storage/async-storage'
import type { loginClientModel as Model } from './loginClientModel'

jest.mock('@/platform/splashModule', () => ({ splashModule: { setSplashOpen: jest.fn() } }))

const listener = jest.fn()

/** Starts the app anew: only what was stored is left of the former run. */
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
])('with %s stored the app starts as that user or as a guest, and says so once', async (_name, stored, clientId) => {
  const log = jest.spyOn(console, 'error').mockImplementation()
  const { session, loginState } = await restart(stored)
  expect(await loginState.checkLogin()).toBe(clientId !== 0)
  await session.getInitPromise()
  expect(listener.mock.calls).toEqual([[expect.objectContaining({ clientId })]])
  expect(log).toHaveBeenCalledTimes(stored?.endsWith(':') ? 1 : 0)
  log.mockRestore()
})

test('a login is stored and told, a fresher record only shows', async () => {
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

test('what belongs to a member is emptied before anybody hears of the next one, unless it waits for them', async () => {
  const { session } = await restart()
  const { onUserLeave, onUserChange, userState } = require('./userState') as typeof import('./userState')
  const events: unknown[] = []
  const take = () => events.splice(0).join()
  onUserLeave(() => events.push('empty'))
  onUserLeave(
    () => events.push('close'),
    () => userState.get().state === 'guest',
  )
  listener.mockImplementation(({ clientId }) => events.push(clientId))
  onUserChange((now, former) => events.push(`${former.state} → ${now.state}`))
  session.set({ clientId: 5 })
  session.set({ clientId: 6 })
  expect(take()).toBe('5,unread → member,empty,close,6,member → member')
  userState.tell('refusal')
  expect([take(), session.hasExpired()]).toEqual(['0,member → ended', true])
  userState.tell('decline')
  expect([take(), session.hasExpired()]).toEqual(['empty,0,ended → guest', false])
  session.set({ clientId: 6 })
  userState.tell('refusal')
  userState.tell('decline')
  take()
  session.set({ clientId: 5 })
  expect(take()).toBe('close,5,guest → member')
})

test.each([
  [2, false],
  [48, true],
])('an account made %i hours ago opens with a splash screen: %s', async (hours, isOpen) => {
  const { session } = await restart()
  const { userState } = require('./userState') as typeof import('./userState')
  const { switchSplash } = require('./switchSplash') as typeof import('./switchSplash')
  const { splashModule } = require('@/platform/splashModule')
  const { format } = require('@/core/util/dates') as typeof import('@/core/util/dates')
  const createTime = format(new Date(Date.now() - hours * 3_600_000), 'yyyy-MM-dd hh:mm:ss')
  session.set({ clientId: 5, createTime })
  switchSplash(userState.get())
  expect(splashModule.setSplashOpen.mock.calls).toEqual([[isOpen]])
})
