import AsyncStorage from '@react-native-async-storage/async-storage'

const HOUR = 3_600_000

/** Simulates a restart of the app: only the phone's storage is kept. */
function restart() {
  jest.resetModules()
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage)
  const { syncServerTime } = require('./serverTime') as typeof import('./serverTime')
  const dates = require('./dates') as typeof import('./dates')
  const { genSign } = require('@/core/image/signatures') as typeof import('@/core/image/signatures')
  return { syncServerTime, genSign, ...dates }
}

test('uses the time of the server if the phone’s clock is wrong, also after a restart', async () => {
  const now = Date.now() + 30 * HOUR
  const first = restart()
  const posted = first.format(new Date(now - 2 * HOUR), first.SERVER_TIME_FORMAT)
  expect(first.getInterval(posted)).toBe('1秒前')
  const early = first.genSign()
  first.syncServerTime({ headers: new Headers({ date: new Date(now).toUTCString() }) } as Response)

  const second = restart()
  await null
  await AsyncStorage.getItem('any')
  for (const { getInterval, countdown, genSign } of [first, second]) {
    expect(getInterval(posted)).toMatch(/^[12]小时前$/)
    expect(genSign()).not.toEqual(early)
    expect(Number.parseInt(genSign().AuthExpire, 16) * 1000).toBeGreaterThan(now)
    const step = jest.fn()
    clearInterval(countdown(new Date(now - 1000), step))
    expect(step).toHaveBeenCalledWith()
  }
})

test('compares times from responses with the clock of the server’s time zone', () => {
  const phoneOffset = -new Date().getTimezoneOffset() / 60
  process.env.EXPO_PUBLIC_UTC_OFFSET = String(phoneOffset + 5)
  const { format, getInterval, SERVER_TIME_FORMAT } = restart()
  delete process.env.EXPO_PUBLIC_UTC_OFFSET
  const posted = format(new Date(Date.now() + 3 * HOUR), SERVER_TIME_FORMAT)
  expect(getInterval(posted)).toBe('2小时前')
})

test('knows the server’s time in the hours after the phone has changed to daylight saving time', () => {
  process.env.EXPO_PUBLIC_UTC_OFFSET = '0'
  jest.useFakeTimers({ now: new Date('1988-04-17T05:00:00+09:00') })
  const { getInterval } = restart()
  delete process.env.EXPO_PUBLIC_UTC_OFFSET
  expect(getInterval('1988-04-16 18:00:00')).toBe('2小时前')
})
