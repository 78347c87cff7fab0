import { isAgreed } from '@/core/dialog/confirm'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { buy } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { courseItem } from '@/view/shared/ownership'
import { newbieUnlockModel } from './newbieUnlockModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

test('the guide costs what stood there when it was tapped; once it is free, nothing is paid', async () => {
  let totalPrice = 19.9
  const asked: string[] = []
  const answer = async (path: string) => {
    asked.push(path)
    return { code: 0, msg: '', data: { isLock: true, totalPrice } } as never
  }
  jest.spyOn(http, 'get').mockImplementation(answer)
  jest.spyOn(http, 'getOnTap').mockImplementation(answer)
  jest.spyOn(http, 'post').mockImplementation(answer)
  const model = startModel(newbieUnlockModel, { __url: '/newbie/unlock', __update: jest.fn() })
  model.isOnTop = () => true

  jest.useFakeTimers()
  await model.fetch()
  jest.advanceTimersByTime(5000)
  totalPrice = 49.9
  await model.fetch()
  await model.unlock()
  expect(isAgreed).toHaveBeenCalledWith(expect.stringContaining('从 19.9 变成了 49.9'), expect.anything())
  expect(asked.filter((path) => path.includes('buy'))).toEqual([])

  totalPrice = 0
  await model.unlock()
  expect(asked.at(-1)).toBe('/education/applyByNewbieGuide')
  jest.useRealTimers()
})

test('it waits until the service knows that one of its courses is paid, which makes it cheaper', async () => {
  new loginClientModel().set({ clientId: 12 })
  const answer = async () =>
    ({ code: 0, msg: '', data: { isLock: true, totalPrice: 49.9, courseGuide: [{ courseId: 8511 }] } }) as never
  jest.spyOn(http, 'get').mockImplementation(answer)
  const asked = jest.spyOn(http, 'getOnTap').mockImplementation(answer)
  const isOnTop = () => true
  const offer = { price: 9.9, isOwned: false }
  await buy({
    item: courseItem(8511),
    read: offer,
    load: async () => offer,
    isOnTop,
    order: async () => async () => 'paid',
  })

  const model = startModel(newbieUnlockModel, { __url: '/newbie/unlock', __update: jest.fn() })
  model.isOnTop = isOnTop
  await model.fetch()
  jest.useFakeTimers()
  model.unlock()
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  expect(message).toHaveBeenCalledWith(expect.stringContaining('正在确认'))
  expect(asked.mock.calls.map(([path]) => path)).not.toContain('/course/buyNewbieGuideCourse')
})
