import { AppState } from 'react-native'
import { setFocusedController } from '@/core/framework/focusedController'
import { page } from '@/core/page/page'
import { registerReloadAfterAbsence } from './registerReloadAfterAbsence'

jest.mock('@/core/page/page', () => ({ page: { reload: jest.fn() } }))

afterEach(() => jest.useRealTimers())

test.each([
  ['does not reload after less than 10 minutes in another app', '19:00', 9, 0],
  ['reloads the current page after 10 minutes in another app', '19:00', 10, 1],
  ['reloads the current page after the clock was set back', '19:00', -30, 1],
  ['reloads the current page after a minute if the date has changed', '23:59', 1, 1],
])('%s', (_, time, minutes, loads) => {
  jest.useFakeTimers({ now: new Date(`2024-03-05 ${time}`) })
  const listen = jest.spyOn(AppState, 'addEventListener')
  registerReloadAfterAbsence()
  const change = listen.mock.lastCall?.[1] as (state: string) => void
  change('inactive')
  jest.setSystemTime(Date.now() + minutes * 60_000)
  change('background')
  change('active')
  change('active')
  expect(page.reload).toHaveBeenCalledTimes(loads)
  jest.mocked(page.reload).mockClear()
})

test('reloads the current page at each return if its data may have changed in another app', () => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  registerReloadAfterAbsence()
  setFocusedController({ reloadsOnReturn: true })
  for (const state of ['background', 'active'] as const) listen.mock.lastCall?.[1](state)
  expect(page.reload).toHaveBeenCalledTimes(1)
})
