import AsyncStorage from '@react-native-async-storage/async-storage'

const HOUR = 3_600_000

/** Starts the app anew: only what was stored is left of the former run. */
function restart() {
  jest.resetModules()
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage)
  const { learnServiceTime } = require('./serviceTime') as typeof import('./serviceTime')
  const dates = require('./dates') as typeof import('./dates')
  const { genSign } = require('@/core/image/signatures') as typeof import('@/core/image/signatures')
  return { learnServiceTime, genSign, ...dates }
}

test('a phone whose clock is wrong dates posts and signs pictures by the clock of the service, also at the next start', async () => {
  const now = Date.now() + 30 * HOUR
  const first = restart()
  const posted = first.format(new Date(now - 2 * HOUR), first.SERVER_TIME)
  expect(first.getInterval(posted)).toBe('1秒前')
  const early = first.genSign()
  first.learnServiceTime({ headers: new Headers({ date: new Date(now).toUTCString() }) } as Response)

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
