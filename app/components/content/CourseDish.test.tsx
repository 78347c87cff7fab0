import { fireEvent, render, screen } from '@testing-library/react-native'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { CourseDishCard } from './CourseDishCard'
import { CourseDishItem } from './CourseDishItem'
import { type CourseHomework, toHomeworkItem } from './homework'

const go = jest.spyOn(page, 'go').mockResolvedValue(true)
const like = jest.fn()

const homework = (more: object = {}) =>
  toImmutable(
    toHomeworkItem({
      contentId: 7,
      clientId: 12,
      clientName: '小麦',
      clientImage: '',
      createTime: '2026-01-02 08:00:00',
      likeNum: 0,
      visitClient: {},
      educationCourseId: 501,
      courseTitle: '戚风课',
      ...more,
    } as CourseHomework),
  )

beforeEach(() => jest.clearAllMocks())

test.each([
  [{ dishTitle: '作品', introduce: '说明' }, '作品'],
  [{ introduce: '说明', title: '标题' }, '说明'],
  [{}, '课程名'],
])('the card of a homework with %j has the title %s', (more, title) => {
  render(<CourseDishCard data={homework(more)} index={0} defaultTitle="课程名" />)
  expect(screen.getByText(title)).toBeVisible()
})

test('a card shows whether the teacher has commented, and calls like with the key of the homework', () => {
  const { rerender } = render(<CourseDishCard data={homework()} index={3} like={like} />)
  expect(screen.queryByText('已点评')).toBeNull()
  rerender(<CourseDishCard data={homework({ teacherComment: { coverSummary: '好' } })} index={3} like={like} />)
  expect(screen.getByText('已点评')).toBeVisible()
  fireEvent.press(screen.getByLabelText('点赞'))
  expect(like.mock.calls).toEqual([[7]])
  expect(go).not.toHaveBeenCalled()
})

test('pressing a homework opens it in a list, but does nothing on its own page', () => {
  const data = homework({ introduce: '长高了', teacherComment: { text: '不错' } })
  const { rerender } = render(<CourseDishItem data={data} like={like} />)
  fireEvent.press(screen.getByText('长高了'))
  fireEvent.press(screen.getByText('戚风课'))
  fireEvent.press(screen.getByText('小麦'))
  expect(go.mock.calls.flat()).toEqual(['/universityDish/7', '/lesson?contentId=501', '/client/12'])
  expect(screen.queryByText('+关注')).toBeNull()

  const follow = jest.fn()
  rerender(<CourseDishItem data={data} like={like} isDetail onFollow={follow} />)
  fireEvent.press(screen.getByText('不错'))
  fireEvent.press(screen.getByText('+关注'))
  expect([go.mock.calls.length, follow.mock.calls.length]).toEqual([3, 1])
})
