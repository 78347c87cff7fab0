import { AppState } from 'react-native'
import { page } from '@/core/page/page'
import { followReturns } from './appReturn'

jest.mock('@/core/page/page', () => ({ page: { reload: jest.fn() } }))

afterEach(() => jest.useRealTimers())

test.each([
  ['a payment changes nothing', '19:00', 9, 0],
  ['after a while the page in front loads again', '19:00', 10, 1],
  ['on another day it does so at once', '23:59', 1, 1],
])('%s', (_, time, minutes, loads) => {
  jest.useFakeTimers({ now: new Date(`2024-03-05 ${time}`) })
  const listen = jest.spyOn(AppState, 'addEventListener')
  followReturns()
  const change = listen.mock.lastCall?.[1] as (state: string) => void
  change('inactive')
  jest.advanceTimersByTime(minutes * 60_000)
  change('background')
  change('active')
  change('active')
  expect(page.reload).toHaveBeenCalledTimes(loads)
  jest.mocked(page.reload).mockClear()
})
