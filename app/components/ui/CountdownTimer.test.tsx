/*
 * Runs the timer against a fake clock and checks the texts on screen together with the reported
 * states. The callback mock is shared by the tests, so it's cleared before each one.
 */
import { act, render, screen } from '@testing-library/react-native'
import { CountdownTimer } from './CountdownTimer'

const onChangeState = jest.fn()

beforeEach(() => {
  // Months count from 0, so this is noon on March 5.
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
  onChangeState.mockClear()
})

/**
 * Lists the content of each non-empty text in order, or an empty array if nothing is shown.
 */
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children)

test('counts down from the begin time to the end time, and ignores later changes of the times', () => {
  render(<CountdownTimer beginTime="2026-03-05 12:00:10" onChangeState={onChangeState} />)
  expect(shown()).toEqual(['03月05日 开始'])
  screen.rerender(
    <CountdownTimer beginTime="2026-03-05 12:00:10" endTime="2026-03-06 14:03:14" onChangeState={onChangeState} />,
  )
  screen.rerender(
    <CountdownTimer beginTime="2026-03-05 12:00:10" endTime="2027-01-01 00:00:00" onChangeState={onChangeState} />,
  )
  expect(onChangeState).not.toHaveBeenCalled()

  // The begin time is reached. From 12:00:10 to 14:03:14 the next day leaves 1 day, 2 hours, 3
  // minutes and 4 seconds.
  act(() => jest.advanceTimersByTime(10_000))
  expect(onChangeState.mock.calls).toEqual([['start']])
  expect(shown()).toEqual(['01', '天', '02', '时', '03', '分', '04', '秒'])

  act(() => jest.advanceTimersByTime(2 * 86_400_000))
  expect(onChangeState.mock.calls).toEqual([['start'], ['end']])
  expect(shown()).toEqual([])
  // The countdown must stop its own timer at the end, even while the component stays mounted.
  expect(jest.getTimerCount()).toBe(0)
})

test('reports the states "start" and "end" immediately and shows nothing if the end time has passed', () => {
  render(<CountdownTimer beginTime="2026-03-01 00:00:00" endTime="2026-03-02 00:00:00" onChangeState={onChangeState} />)
  expect(onChangeState.mock.calls).toEqual([['start'], ['end']])
  expect(shown()).toEqual([])
})
