import { createModels } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
import { LiveSeriesController } from '../series/LiveSeriesController'
import { LiveLessonController } from './LiveLessonController'

test.each([
  ['/live/lesson/7', new LiveLessonController(), 2, '/live/series/7'],
  ['/live/series/7', new LiveSeriesController(), 1, '/live/lesson/7'],
])('%s leads on to the right page even if only a retry loads the course', async (url, screen, type, to) => {
  jest.spyOn(rootNavigator, 'isFocused').mockReturnValue(true)
  const replaceCurrent = jest.spyOn(page, 'replaceCurrent').mockResolvedValue(undefined as never)
  Object.assign(screen, { __url: url, __update: jest.fn() })
  createModels(screen)
  const get = jest.spyOn(http, 'get').mockResolvedValue({ msg: '' })
  await screen.fetch()
  expect(screen.render().loading.hasFailed).toBe(true)
  get.mockResolvedValue({ code: 0, msg: '', data: { educationCourseId: 7, ownerType: 1, type, data: [] } })
  await screen.render().loading.onRetry()
  expect(replaceCurrent).toHaveBeenLastCalledWith(to)
})
