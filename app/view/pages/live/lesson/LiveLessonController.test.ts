import { addModels, createModel } from '@/core/framework/createClass'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { page } from '@/core/page/page'
import { userState } from '@/core/session/userState'
import { LOST_RESPONSE, mockServer } from '@/testing/mockServer'
import { liveIntroductionModel } from '../liveIntroductionModel'
import { LiveSeriesController } from '../series/LiveSeriesController'
import { LiveLessonController } from './LiveLessonController'

test.each([
  ['/live/lesson/7', new LiveLessonController(), 2, '/live/series/7'],
  ['/live/series/7', new LiveSeriesController(), 1, '/live/lesson/7'],
])('%s redirects to the right page for the course, even after a failed load', async (url, screen, type, to) => {
  jest.spyOn(rootNavigator, 'isFocused').mockReturnValue(true)
  const redirect = jest.spyOn(page, 'redirect').mockResolvedValue(undefined as never)
  Object.assign(screen, { __url: url, __update: jest.fn() })
  addModels(screen)
  const server = mockServer({ '/course/get': LOST_RESPONSE, '/course/getSeriesCourse': [] })
  await screen.fetch()
  expect(screen.render().loading.hasFailed).toBe(true)
  server.responses['/course/get'] = { educationCourseId: 7, ownerType: 1, type }
  await screen.render().loading.onRetry()
  expect(redirect).toHaveBeenLastCalledWith(to)
})

test('asks students whose session has expired to log in, instead of offering them their lesson for sale', async () => {
  const navigate = jest.spyOn(page, 'navigate').mockResolvedValue(undefined)
  userState.applyEvent('login', { clientId: 5 })
  mockServer({ '/login/islogin': { clientId: 0 }, '/course/get': { courseClient: { isApply: 0 } } })
  const model = createModel(liveIntroductionModel, { __url: '/live/lesson/7', __update: jest.fn() })
  expect(await model.fetch()).toBe(false)
  expect(navigate).toHaveBeenCalledWith('login')
})
