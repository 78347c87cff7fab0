import { courseLink } from './courseLink'

const [LESSON, SERIES] = [1, 2]

test.each([
  ['a live lesson', { ownerType: 1, type: LESSON }, '/live/lesson/5'],
  ['a series of live lessons', { ownerType: 1, type: SERIES }, '/live/series/5'],
  ['a video course', { ownerType: 2, type: LESSON }, '/lesson?contentId=5'],
  ['a series of video courses', { ownerType: 2, type: SERIES }, '/lesson?contentId=5'],
  ['a video of the beginner guide', { ownerType: 3, type: LESSON }, '/newbie/video?contentId=5'],
  ['a course of a list that names no owner', {}, '/lesson?contentId=5'],
  ['a kind of course that has no page', { ownerType: 9, type: LESSON }, ''],
])('where %s leads', (_, kind, link) => {
  expect(courseLink({ educationCourseId: 5, ...kind })).toBe(link)
})

test('a list may open series of video courses by an address of their own', () => {
  const open = (ownerType: number, type: number) =>
    courseLink({ educationCourseId: 5, ownerType, type }, 'lessonSeries')
  expect([open(2, SERIES), open(2, LESSON), open(1, SERIES)]).toEqual([
    '/lessonSeries?contentId=5',
    '/lesson?contentId=5',
    '/live/series/5',
  ])
})
