import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { BuyBar } from './BuyBar'
import type { SharedLessonProps } from './LessonScreen'

jest.mock('@/core/util/message')
const go = jest.spyOn(page, 'go').mockResolvedValue(true)
jest.spyOn(page, 'checkLogin').mockImplementation((action) => {
  action?.({} as never)
  return true
})
const action = jest.fn()

const single = { educationCourseId: 5, type: 1, title: '戚风', price: 99, preDiscountPrice: 99 }
const series = { ...single, type: 2 }
const later = { beginTime: '2999-01-01 00:00:00', endTime: '2999-02-01 00:00:00' }

const open = (course: object) =>
  render(
    <BuyBar
      {...({ data: toImmutable(course), contentId: '5', action } as unknown as SharedLessonProps)}
      slidesIn={false}
    />,
  )

const SIDE_BUTTONS = ['客服', '问导师', '交作业', '试看']

beforeEach(() => jest.clearAllMocks())

test.each([
  [
    'a course for sale',
    { ...single, originPrice: 199 },
    '客服',
    '￥199 ￥99 购买本课程',
    '/lessonCart?contentId=5&type=',
  ],
  [
    'a course with a free preview',
    { ...single, hasTrySeeVideo: 1 },
    '客服 试看',
    '￥99 购买本课程',
    '/lessonCart?contentId=5&type=',
  ],
  ['a series', series, '客服', '￥99 购买专栏', '/lessonCart?contentId=5&type=series'],
  [
    'a series whose price is covered by owned courses',
    { ...series, price: 0, preDiscountPrice: 0.1, minusCost: 0.2 },
    '客服',
    '￥0.3 购买专栏',
    '/lessonCart?contentId=5&type=series',
  ],
  [
    'a course that the user owns',
    { ...single, courseClient: { isApply: 1 } },
    '问导师 交作业',
    '去上课',
    '/learn?contentId=5',
  ],
  ['a free course', { ...single, price: undefined }, '问导师 交作业', '去上课', 'applyCourse'],
  [
    'a series that is not on sale yet',
    { ...series, ...later },
    '客服',
    '￥99 购买专栏',
    '目前不在报名时间内，无法购买',
  ],
])('shows the right buttons for %s', (_case, course, side, offer, result) => {
  open(course)
  expect(SIDE_BUTTONS.filter((title) => screen.queryByText(title)).join(' ')).toBe(side)
  fireEvent.press(screen.getByText(offer))
  const calls = [...go.mock.calls, ...action.mock.calls, ...jest.mocked(message).mock.calls]
  expect(calls.map(([first]) => first)).toEqual([result])
})
