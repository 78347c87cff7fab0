import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { liveCenterModel } from './center/liveCenterModel'
import { liveIntroductionModel } from './liveIntroductionModel'
import { liveClientMessageModel } from './notices/liveNotices'

const screen = { __url: '/live/lesson/5', __update: jest.fn() }

test('a message without a lesson has no link, and the other messages still load', async () => {
  const letters = [{ courseClient: null, title: '新学期' }, { courseClient: { educationCourseId: 5 } }]
  mockServer({ '/live/getMessage': { count: 2, data: letters } })
  const model = createModel(liveClientMessageModel, screen)
  await model.fetch()
  expect(model.get().get('data').toJS()).toMatchObject([{ link: '' }, { link: '/live/lesson/5' }])
})

test('lists that the server sends as null are loaded as empty lists', async () => {
  mockServer({
    '/course/get': { educationCourseId: 5, images: null },
    '/room/get': { teacherInfo: { clientId: 14 }, course: null, series: null },
  })
  const lesson = createModel(liveIntroductionModel, screen)
  const center = createModel(liveCenterModel, screen)
  await Promise.all([lesson.fetch(), center.fetch()])
  expect(lesson.infoData.get().get('images').size).toBe(0)
  expect(center.get().toJS()).toMatchObject({ course: [], series: [] })
})
