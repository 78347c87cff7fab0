import { http } from '@/core/http/http'
import { onPurchase } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import { storage } from '@/platform/storage'
import { buyCourse, getUnconfirmedCourses, owns } from './ownership'

const SERIES = 2
let isApply = 0
const ask = jest.spyOn(http, 'get').mockImplementation(async () => ({ code: 0, msg: '', data: record() }) as never)
jest
  .spyOn(http, 'getOnTap')
  .mockResolvedValue({ code: 0, msg: '', data: { data: [{ educationCourseId: 5 }] } } as never)
const record = () => ({ educationCourseId: 9, type: SERIES, price: 99, courseClient: { isApply } })
const forSale = toImmutable(record())

/** The service doesn't know of it yet. */
const buySeries = () =>
  buyCourse({
    educationCourseId: 9,
    read: forSale,
    toOffer: (course) => ({ price: course.get('price') }),
    load: async () => forSale,
    partsPath: '/education/getSeriesCourse',
    order: async () => async () => 'paid' as const,
    isOnTop: () => true,
  })

beforeEach(() => {
  jest.useFakeTimers()
})

test('who has paid for a series owns its courses at once, and the service is asked until it knows', async () => {
  new loginClientModel().set({ clientId: 11 })
  await buySeries()
  expect([owns(5, 0), getUnconfirmedCourses()]).toEqual([true, ['course 9']])

  const hear = jest.fn()
  onPurchase(hear)
  await jest.advanceTimersByTimeAsync(3000)
  expect([ask.mock.calls.length, hear.mock.calls.length]).toEqual([1, 0])
  isApply = 1
  await jest.advanceTimersByTimeAsync(60_000)
  expect([ask.mock.calls.length, hear.mock.calls.length]).toEqual([2, 1])
  expect([owns(5, 0), getUnconfirmedCourses()]).toEqual([true, []])
})

test('a series is paid without a question when the service knows the payment of its course that got no answer', async () => {
  const unanswered = { 'course 5': { stage: 'open', time: Date.now() } }
  await storage.setItem('pqo_purchases_12', JSON.stringify(unanswered))
  new loginClientModel().set({ clientId: 12 })
  isApply = 1
  await buySeries()
  expect(owns(9, 0)).toBe(true)
})

test('only 1 tells of an owner, however the service writes it', () => {
  expect([1, '1', true, 0, 2, -1, undefined].filter((mark) => owns(7, mark))).toEqual([1, '1', true])
})
