import { getCourseLink } from './getCourseLink'

const [LESSON, SERIES] = [1, 2]

test.each([
  ['a live lesson', { ownerType: 1, type: LESSON }, '/live/lesson/5'],
  ['a series of live lessons', { ownerType: 1, type: SERIES }, '/live/series/5'],
  ['a video course', { ownerType: 2, type: LESSON }, '/lesson?contentId=5'],
  ['a series of video courses', { ownerType: 2, type: SERIES }, '/lesson?contentId=5'],
  ['a video of the beginner guide', { ownerType: 3, type: LESSON }, '/newbie/video?contentId=5'],
  ['a course without an owner type', {}, '/lesson?contentId=5'],
  ['an unknown type of course', { ownerType: 9, type: LESSON }, ''],
])('returns the link for %s', (_, kind, link) => {
  expect(getCourseLink({ educationCourseId: 5, ...kind })).toBe(link)
})

test('uses seriesRoute only for series of video courses', () => {
  const open = (ownerType: number, type: number) =>
    getCourseLink({ educationCourseId: 5, ownerType, type }, 'lessonSeries')
  expect([open(2, SERIES), open(2, LESSON), open(1, SERIES)]).toEqual([
    '/lessonSeries?contentId=5',
    '/lesson?contentId=5',
    '/live/series/5',
  ])
})
