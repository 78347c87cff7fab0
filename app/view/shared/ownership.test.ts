import { http } from '@/core/http/http'
import { onPurchase } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { toImmutable } from '@/core/util/immutable'
import { buyCourse, getUnconfirmedCourses, owns } from './ownership'

const SERIES = 2
let isApply = 0
const ask = jest.spyOn(http, 'get').mockImplementation(async () => ({ code: 0, msg: '', data: record() }) as never)
jest
  .spyOn(http, 'getOnTap')
  .mockResolvedValue({ code: 0, msg: '', data: { data: [{ educationCourseId: 5 }] } } as never)
const record = () => ({ educationCourseId: 9, type: SERIES, price: 99, courseClient: { isApply } })

test('who has paid for a series owns its courses at once, and the service is asked until it knows', async () => {
  new loginClientModel().set({ clientId: 11 })
  jest.useFakeTimers()
  await buyCourse({
    educationCourseId: 9,
    read: toImmutable(record()),
    toOffer: (course) => ({ price: course.get('price') }),
    load: async () => toImmutable(record()),
    partsPath: '/education/getSeriesCourse',
    order: async () => async () => 'paid' as const,
    isOnTop: () => true,
  })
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
