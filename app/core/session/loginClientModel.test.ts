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

test('the first record of a run is stored and told, later ones of the same user only refresh the session', async () => {
  const { session } = await restart('{"clientId":5,"name":"a"}')
  await session.getInitPromise()
  listener.mockClear()
  session.set({ clientId: 5, name: 'b' })
  session.set({ clientId: 5, image: 'c', phone: '1' })
  session.set({ clientId: 5, phone: null as never })
  expect(session.get().toJS()).toEqual({ clientId: 5, name: 'b', image: 'c' })
  expect(listener).toHaveBeenCalledTimes(1)
  session.set({ clientId: 5, name: 'd' })
  expect(await storedName()).toBe('b')
})

test('what belongs to a user is emptied when that user leaves, before the next one is told', async () => {
  const { session } = await restart()
  const { onUserLeave, onUserChange } = require('./userState') as typeof import('./userState')
  const events: unknown[] = []
  onUserLeave(() => events.push('empty'))
  listener.mockImplementation(({ clientId }) => events.push(clientId))
  onUserChange((client, formerId) => events.push(`${formerId} → ${client.get('clientId')}`))
  for (const clientId of [5, 6, 6]) session.set({ clientId })
  session.set(null)
  expect(events).toEqual([5, '0 → 5', 'empty', 6, '5 → 6', 'empty', 0, '6 → 0'])
  expect(session.get().toJS()).toEqual({ clientId: 0, name: '', image: '' })
})

test.each([
  ['comes back', 5, []],
  ['is followed by another', 6, ['empty']],
  ['does not come back', null, ['empty']],
])('what belongs to a user whom the service has forgotten, and who %s', async (_, clientId, events) => {
  const { session } = await restart('{"clientId":5}')
  const { onUserLeave } = require('./userState') as typeof import('./userState')
  const emptied: string[] = []
  onUserLeave(() => emptied.push('empty'))
  await session.getInitPromise()
  session.refresh({ clientId: 0 })
  expect([session.get().get('clientId'), session.hasExpired(), emptied]).toEqual([0, true, []])
  session.set(clientId ? { clientId } : null)
  expect([session.hasExpired(), emptied]).toEqual([false, events])
})

test.each([
  [2, false],
  [48, true],
])('an account made %i hours ago opens with a splash screen: %s', async (hours, isOpen) => {
  const { session } = await restart()
  const { switchSplash } = require('./switchSplash') as typeof import('./switchSplash')
  const { splashModule } = require('@/platform/splashModule')
  const { format } = require('@/core/util/dates') as typeof import('@/core/util/dates')
  const createTime = format(new Date(Date.now() - hours * 3_600_000), 'yyyy-MM-dd hh:mm:ss')
  session.set({ clientId: 5, createTime })
  switchSplash(session.get())
  expect(splashModule.setSplashOpen.mock.calls).toEqual([[isOpen]])
})
