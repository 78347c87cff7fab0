import AsyncStorage from '@react-native-async-storage/async-storage'
import { storageKeys } from '@/core/device/storageKeys'
import type { CourseList } from './recommendCourseModel'

jest.mock('@/core/util/message')

const HOME = storageKeys.RECOMMEND_COURSE_KEY

/** Simulates a restart of the app: only stored data remains. */
function restart() {
  jest.resetModules()
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage)
  const { http } = require('@/core/http/http') as typeof import('@/core/http/http')
  const get = jest.spyOn(http, 'get')
  const { recommendCourseModel } = require('./recommendCourseModel') as typeof import('./recommendCourseModel')
  const model = new recommendCourseModel()
  model.change = jest.fn()
  const serve = (...ids: number[]) =>
    get.mockResolvedValueOnce({ code: 0, msg: '', data: { data: ids.map((courseId) => ({ courseId })) } })
  return { model, get, serve, restored: model.initialize() }
}
const idsOf = (courses?: CourseList) => courses?.map((course) => course.get('courseId')).toJS()

test('keeps the courses that are shown until the app restarts, and shows the newer ones then', async () => {
  const first = restart()
  first.serve(1, 2)
  expect(idsOf(await first.model.fetchRandomCourse(HOME, 10, true))).toEqual([1, 2])
  first.serve(3)
  expect(idsOf(await first.model.fetchRandomCourse(HOME, 10, true))).toEqual([1, 2])

  const second = restart()
  await second.restored
  expect(idsOf(second.model.getRandomCourse(HOME))).toEqual([3])
  second.serve(4)
  await second.model.fetchRandomCourse(HOME)
  expect(idsOf(second.model.getRandomCourse(HOME))).toEqual([4])
})

test('shows a beginner the cached courses for beginners after a restart', async () => {
  const first = restart()
  first.serve(1, 2)
  await first.model.fetchNewbieCourse()
  const second = restart()
  await second.restored
  expect(idsOf(second.model.getNewbieCourse())).toEqual([1, 2])
})

test('shows random courses for a list that was never loaded, and none if the cache is unreadable', async () => {
  await AsyncStorage.setItem('/recommend/getContent?type=4', '[{"courseId":')
  const { model, serve, restored } = restart()
  await restored
  serve(7)
  await model.fetchRandomCourseWithKey('戚风 & 蛋糕')
  expect(idsOf(model.getRandomCourse('index_recommend_ad_course'))).toEqual([7])
  expect(idsOf(model.getSearchRandomCourse())).toEqual([7])
  expect(idsOf(model.getNewbieCourse())).toEqual([])
})

test('keeps the courses if a request fails', async () => {
  const { model, get, serve } = restart()
  serve(1)
  await model.fetchRandomCourse()
  get.mockResolvedValueOnce({ code: 1, msg: '休息一下' })
  expect(await model.fetchRandomCourse()).toBeUndefined()
  expect(idsOf(model.getRandomCourse())).toEqual([1])
})
