import { askForConfirmation } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { buy } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { mockServer } from '@/testing/mockServer'
import { toCourseItemId } from '@/view/shared/ownership'
import { newbieUnlockModel } from './newbieUnlockModel'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

test('asks the user to confirm a higher price, and unlocks the guide without a payment if it is free', async () => {
  const guide = { isLock: true, totalPrice: 19.9 }
  const server = mockServer({ '/education/unLockNewbieGuide': guide, '/education/getNewbieGuide': guide })
  const model = createModel(newbieUnlockModel, { __url: '/newbie/unlock', __update: jest.fn() })
  model.isOnTop = () => true

  jest.useFakeTimers()
  await model.fetch()
  jest.advanceTimersByTime(5000)
  guide.totalPrice = 49.9
  await model.fetch()
  await model.unlock()
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 19.9 变成了 49.9'), expect.anything())
  expect(server.getRequestedPaths().filter((path) => path.includes('buy'))).toEqual([])

  guide.totalPrice = 0
  await model.unlock()
  expect(server.getRequestedPaths().at(-1)).toBe('/education/applyByNewbieGuide')
  jest.useRealTimers()
})

test('waits for a pending payment for one of the guide’s courses, which makes the guide cheaper', async () => {
  new loginClientModel().set({ clientId: 12 })
  const server = mockServer({
    '/education/unLockNewbieGuide': { totalPrice: 49.9 },
    '/education/getNewbieGuide': { isLock: true, courseGuide: [{ courseId: 8511 }] },
  })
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
  expect(server.getRequestedPaths()).not.toContain('/course/buyNewbieGuideCourse')
})
