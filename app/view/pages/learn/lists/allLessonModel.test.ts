import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { allLessonModel } from './allLessonModel'

const courses = [
  { educationCourseId: 1, type: 1, teacherName: '阿泽', clientName: 'baker_07' },
  { educationCourseId: 2, type: 2, teacherName: '', clientName: 'baker_07' },
]
const coursePage = { data: courses, count: 2 }
const { requests } = mockServer({
  '/education/getSeriesCourse': coursePage,
  '/course/getClientOtherCourse': coursePage,
})

test.each([
  ['/lesson?contentId=5', '/education/getSeriesCourse?educationCourseId=5', ['/lesson', '/lessonSeries']],
  ['/learnSeries?contentId=5', '/education/getSeriesCourse?educationCourseId=5', ['/learn', '/learnSeries']],
  ['/allLessons?type=client&contentId=5', '/course/getClientOtherCourse?clientId=5', ['/lesson', '/lessonSeries']],
])('loads the courses for %s', async (__url, question, routes) => {
  const model = createModel(allLessonModel, { __url, __update: jest.fn() })
  await model.fetch()
  const rows = model.get().get('data')
  expect(requests.at(-1)).toEqual([question, { pageIndex: 0, pageSize: 10 }])
  expect(rows.map((row) => row.get('link')).toArray()).toEqual(routes.map((route, i) => `${route}?contentId=${i + 1}`))
  expect(rows.map((row) => row.get('clientName')).toArray()).toEqual(['阿泽', 'baker_07'])
})
