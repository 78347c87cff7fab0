import { onPurchaseChange } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import { storage } from '@/platform/storage'
import { mockServer } from '@/testing/mockServer'
import { buyCourse, getUnconfirmedCourses, ownsCourseById } from './ownership'

const SERIES = 2
let isApply = 0
const { requests, responses } = mockServer({
  '/education/getCourse': () => record(),
  '/education/getSeriesCourse': { data: [{ educationCourseId: 5 }] },
})
const record = () => ({ educationCourseId: 9, type: SERIES, price: 99, courseClient: { isApply } })
const forSale = toImmutable(record())

/** Pays for a series. The server doesn't know about the payment yet. */
const buySeries = () =>
  buyCourse({
    educationCourseId: 9,
    seenCourse: forSale,
    toOffer: (course) => ({ price: course.get('price') }),
    load: async () => forSale,
    partsPath: '/education/getSeriesCourse',
    order: async () => async () => 'paid' as const,
    isOnTop: () => true,
  })

beforeEach(() => {
  jest.useFakeTimers()
})

test('the buyer of a series owns its courses, and the app polls the server until it confirms', async () => {
  new loginClientModel().set({ clientId: 11 })
  await buySeries()
  expect([ownsCourseById(5, 0), getUnconfirmedCourses()]).toEqual([true, ['course 9']])

  requests.length = 0
  const hear = jest.fn()
  onPurchaseChange(hear)
  await jest.advanceTimersByTimeAsync(3000)
  expect([requests.length, hear.mock.calls.length]).toEqual([1, 0])
  isApply = 1
  await jest.advanceTimersByTimeAsync(60_000)
  expect([requests.length, hear.mock.calls.length]).toEqual([2, 1])
  expect([ownsCourseById(5, 0), getUnconfirmedCourses()]).toEqual([true, []])
})

test('buys a series without a question if the server confirms an earlier payment with an unknown result', async () => {
  const unanswered = { 'course 5': { stage: 'open', time: Date.now() } }
  await storage.setItem('pqo_purchases_12', JSON.stringify(unanswered))
  new loginClientModel().set({ clientId: 12 })
  isApply = 1
  await buySeries()
  expect(ownsCourseById(9, 0)).toBe(true)
})

test.each([
  [13, null],
  [14, {}],
  [15, []],
])('user %i can buy a series before it has any courses if the server sends %j', async (clientId, courses) => {
  isApply = 0
  responses['/education/getSeriesCourse'] = courses
  new loginClientModel().set({ clientId })
  await buySeries()
  expect(ownsCourseById(9, 0)).toBe(true)
})

test('treats only 1, "1" and true as owned', () => {
  expect([1, '1', true, 0, 2, -1, undefined].filter((mark) => ownsCourseById(7, mark))).toEqual([1, '1', true])
})
