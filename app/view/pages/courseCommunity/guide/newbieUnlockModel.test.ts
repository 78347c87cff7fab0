import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { buy } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { toCourseItemId } from '@/view/shared/ownership'
import { newbieUnlockModel } from './newbieUnlockModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

test('asks the user to confirm a higher price, and unlocks the guide without a payment if it is free', async () => {
  let totalPrice = 19.9
  const asked: string[] = []
  const answer = async (path: string) => {
    asked.push(path)
    return { code: 0, msg: '', data: { isLock: true, totalPrice } } as never
  }
  jest.spyOn(http, 'get').mockImplementation(answer)
  jest.spyOn(http, 'getOnTap').mockImplementation(answer)
  jest.spyOn(http, 'post').mockImplementation(answer)
  const model = createModel(newbieUnlockModel, { __url: '/newbie/unlock', __update: jest.fn() })
  model.isOnTop = () => true

  jest.useFakeTimers()
  await model.fetch()
  jest.advanceTimersByTime(5000)
  totalPrice = 49.9
  await model.fetch()
  await model.unlock()
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 19.9 变成了 49.9'), expect.anything())
  expect(asked.filter((path) => path.includes('buy'))).toEqual([])

  totalPrice = 0
  await model.unlock()
  expect(asked.at(-1)).toBe('/education/applyByNewbieGuide')
  jest.useRealTimers()
})

test('waits for a pending payment for one of the guide’s courses, which makes the guide cheaper', async () => {
  new loginClientModel().set({ clientId: 12 })
  const answer = async () =>
    ({ code: 0, msg: '', data: { isLock: true, totalPrice: 49.9, courseGuide: [{ courseId: 8511 }] } }) as never
  jest.spyOn(http, 'get').mockImplementation(answer)
  const asked = jest.spyOn(http, 'getOnTap').mockImplementation(answer)
  const isOnTop = () => true
  const offer = { price: 9.9, isOwned: false }
  await buy({
    item: toCourseItemId(8511),
    seenOffer: offer,
    load: async () => offer,
    isOnTop,
    order: async () => async () => 'paid',
  })

  const model = createModel(newbieUnlockModel, { __url: '/newbie/unlock', __update: jest.fn() })
  model.isOnTop = isOnTop
  await model.fetch()
  jest.useFakeTimers()
  model.unlock()
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  expect(message).toHaveBeenCalledWith(expect.stringContaining('正在确认'))
  expect(asked.mock.calls.map(([path]) => path)).not.toContain('/course/buyNewbieGuideCourse')
})
