import { splashModule } from '@/platform/splashModule'
import { storage } from '@/platform/storage'
import { systemModule } from '@/platform/system'
import { dailyCounter } from './dailyCounter'
import { deviceUtil } from './deviceUtil'
import { privacyConsent } from './privacyConsent'
import { splashCounter } from './splashCounter'

beforeEach(() => storage.clear())

test('loads the app version until it is not empty, then returns it without a promise', async () => {
  const getVersion = jest.spyOn(systemModule, 'getVersion').mockResolvedValueOnce('').mockResolvedValueOnce('2.10.0')
  const callback = jest.fn()
  expect(deviceUtil.currentVersionCompare({ android: '1.0' })).toBe(-1)
  await deviceUtil.getVersion(callback)
  expect(deviceUtil.getVersion(callback)).toBe('2.10.0')
  expect(callback.mock.calls).toEqual([['2.10.0'], ['2.10.0']])
  expect(getVersion).toHaveBeenCalledTimes(2)

  const compared = [{ android: '2.9.9' }, { android: '2.10' }, { android: '2.10.1' }, {}]
  expect(compared.map((config) => deviceUtil.currentVersionCompare(config))).toEqual([1, 0, -1, -1])
})

test('daily counters restart each day, `isFirst` is true only once per key', async () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 5, 23, 59), doNotFake: ['nextTick', 'setImmediate'] })
  expect([await dailyCounter.countInDay('a'), await dailyCounter.countInDay('a')]).toEqual([1, 2])
  jest.setSystemTime(new Date(2024, 2, 6))
  expect(await dailyCounter.countInDay('a')).toBe(1)
  jest.useRealTimers()

  await storage.setItem('seen before this run', 'true')
  expect([await dailyCounter.isFirst('b'), await dailyCounter.isFirst('b')]).toEqual([true, false])
  expect(await dailyCounter.isFirst('seen before this run')).toBe(false)
})

test('changes the splash screen after three launches without learning or buying', async () => {
  const setType = jest.spyOn(splashModule, 'setSplashOpenType')
  for (let launch = 1; launch <= 3; launch++) await splashCounter.count()
  splashCounter.clearLearnCount()
  await splashCounter.count()
  expect(setType.mock.calls.flat()).toEqual([0, 0, 1, 0, 0])
})

test('basic mode lasts until the user accepts the privacy policy', async () => {
  await storage.setItem('pqo_simulated_privacy_mode', '2')
  expect(privacyConsent.isBasic()).toBe(false)
  await privacyConsent.init()
  expect([privacyConsent.isBasic(), await privacyConsent.isBasicMode()]).toEqual([true, true])
  await privacyConsent.agree()
  expect([privacyConsent.isBasic(), await privacyConsent.isAgreed()]).toEqual([false, true])
})
