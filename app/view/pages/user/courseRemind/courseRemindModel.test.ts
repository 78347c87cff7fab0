import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { type CourseRemind, courseRemindModel } from './courseRemindModel'

const course = {
  type: 1,
  title: '戚风课',
  image: 'course',
  teacherImage: '',
  clientImage: 'account',
  clientName: '阿泽',
}
const remind: CourseRemind = {
  remindId: 1,
  remindType: 0,
  id: 8,
  link: '',
  text: '',
  title: '',
  createTime: '',
  course,
}
const courseFaq = {
  educationCourseFaqId: 7,
  questionText: '几分钟？',
  answerText: '5 &lt; t &#60; 8 &amp;lt; &constructor;',
}

test.each<[string, Partial<CourseRemind>, object]>([
  ['a course', {}, { link: '/lesson?contentId=8', image: 'course', title: '课程报名通知', message: '戚风课' }],
  ['a series', { course: { ...course, type: 2 } }, { link: '/lessonSeries?contentId=8' }],
  [
    'the link that the server sends',
    { link: '/mall', title: '开课', text: '今晚' },
    { link: '/mall', title: '开课', message: '今晚' },
  ],
  [
    'the answer to a question',
    { remindType: 20, link: '/mall', courseFaq },
    {
      link: '/universityFaq?educationCourseFaqId=7',
      image: 'account',
      title: '阿泽',
      message: '5 < t < 8 &lt; &constructor;',
      questionText: '几分钟？',
    },
  ],
])('a notification opens %s', async (_, changes, letter) => {
  mockServer({ '/remind/getCourseInfo': { count: 1, data: [{ ...remind, ...changes }] } })
  const model = createModel(courseRemindModel, { __url: '/remind/lesson', __update: jest.fn() })
  await model.fetch()
  expect(model.get().get('data').first()?.toJS()).toMatchObject(letter)
})
