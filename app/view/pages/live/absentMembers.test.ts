import { startModel } from '@/core/framework/createClass'
import { http, type Success } from '@/core/http/http'
import { liveCenterModel } from './center/liveCenterModel'
import { liveIntroductionModel } from './liveIntroductionModel'
import { liveClientMessageModel } from './notices/liveNotices'

const screen = { __url: '/live/lesson/5', __update: jest.fn() }
const answer = (data: object) =>
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data } satisfies Success<object> as never)

test('a message about no lesson in particular leads nowhere and leaves the others readable', async () => {
  const letters = [{ courseClient: null, title: '新学期' }, { courseClient: { educationCourseId: 5 } }]
  answer({ count: 2, data: letters })
  const model = startModel(liveClientMessageModel, screen)
  await model.fetch()
  expect(model.get().get('data').toJS()).toMatchObject([{ link: '' }, { link: '/live/lesson/5' }])
})

test('a lesson without pictures and a classroom without lessons have empty lists', async () => {
  answer({ educationCourseId: 5, images: null, teacherInfo: { clientId: 14 }, course: null, series: null })
  const lesson = startModel(liveIntroductionModel, screen)
  const center = startModel(liveCenterModel, screen)
  await Promise.all([lesson.fetch(), center.fetch()])
  expect(lesson.infoData.get().get('images').size).toBe(0)
  expect(center.get().toJS()).toMatchObject({ course: [], series: [] })
})
