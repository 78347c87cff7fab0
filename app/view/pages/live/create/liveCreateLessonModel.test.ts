import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { liveCreateLessonModel } from './liveCreateLessonModel'

test('finds a lesson whose response was lost, although the server has removed the space after its title', async () => {
  const model = createModel(liveCreateLessonModel, { __url: '/live/create/permission', __update: jest.fn() })
  const beginTime = '2050-03-05 20:00:00'
  const images = [{ key: 'a', url: 'a.jpg' }]
  model.dataOnChange({
    images,
    title: '柠檬塔 ',
    summary: '从塔皮开始',
    educationDegreeId: 1,
    card: 'b.jpg',
    beginTime,
  })
  jest.spyOn(http, 'post').mockResolvedValue({ msg: '' } as ApiResponse<never>)
  const course = [{ educationCourseId: 6 }, { educationCourseId: 7, title: '柠檬塔', beginTime }]
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: { course } })
  expect(await model.createLesson()).toBe(7)
})
