import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { CourseStrip } from './CourseStrip'

const courses = toImmutable(
  [1000, 1001, 7].map((buyNum, key) => ({ key, title: `课程${key}`, link: `/lesson/${key}`, buyNum })),
)

test('shows the number of learners, and opens a course before it calls onPress', () => {
  const calls: string[] = []
  jest.spyOn(page, 'go').mockImplementation(async (link) => calls.push(`go ${link}`) > 0)
  render(<CourseStrip itemsData={courses} onPress={(link) => calls.push(`owner ${link}`)} />)
  expect(screen.getByText('1000在学')).toBeTruthy()
  expect(screen.getByText('1000+在学')).toBeTruthy()
  fireEvent.press(screen.getByText('课程1'))
  expect(calls).toEqual(['go /lesson/1', 'owner /lesson/1'])
})

test('shows up to maxCount courses, and a tile that calls onPressMore', () => {
  const more = jest.fn()
  render(<CourseStrip itemsData={courses} maxCount={2} onPressMore={more} />)
  expect(screen.getAllByText(/课程/)).toHaveLength(2)
  fireEvent.press(screen.getByText('点击查看更多'))
  expect(more).toHaveBeenCalledTimes(1)
  screen.rerender(<CourseStrip itemsData={courses} maxCount={0} />)
  expect(screen.getAllByText(/课程/)).toHaveLength(3)
})
