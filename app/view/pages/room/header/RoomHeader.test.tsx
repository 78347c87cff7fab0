import { render, screen } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { RoomHeader } from './RoomHeader'

test('restarts the countdown when the lesson is rescheduled', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
  const createHeader = (beginTime: string) => (
    <RoomHeader lesson={toImmutable({ beginTime } as LiveLesson)} educationCourseId="12" />
  )
  render(createHeader('2026-03-05 13:00:00'))
  expect(screen.getByText('01')).toBeTruthy()
  screen.rerender(createHeader('2026-03-08 12:00:00'))
  expect(screen.getByText('03')).toBeTruthy()
})

test.each([undefined, ''])('leaves out the start time if the lesson has none: %j', (beginTime) => {
  render(<RoomHeader lesson={toImmutable({ beginTime } as LiveLesson)} educationCourseId="12" />)
  expect(screen.queryByText(/本次课程将于/)).toBeNull()
  expect(screen.getByText('查看介绍页')).toBeTruthy()
})
