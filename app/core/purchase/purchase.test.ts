import { AppState } from 'react-native'
import { message } from '@/core/dialog/message'
import { http } from '@/core/http/http'
import { userState } from '@/core/session/userState'
import { alipay } from '@/platform/alipay'
import { USER_CANCELLED } from '@/platform/userCancelled'
import { wechat } from '@/platform/wechat'
import { payBridge } from './payBridge'
import { buy, isBought } from './purchase'

jest.mock('@/core/dialog/message')
const toWechat = jest.spyOn(wechat, 'pay')
const toAlipay = jest.spyOn(alipay, 'pay')
const appState = jest.spyOn(AppState, 'addEventListener')

/** What the service knows: late notices let it say false for a while after a payment. */
const isOwned = jest.fn<Promise<boolean | undefined>, []>()
const onOwned = jest.fn()
const getOnTap = jest.spyOn(http, 'getOnTap')

const payByWechat = () => buy({ item: 'cake', isOwned, order: payBridge.wechat('/buy', { id: 1 }), onOwned })
const payByAlipay = () => buy({ item: 'cake', isOwned, order: payBridge.alipay('/buy'), onOwned })

const later = <T>() => {
  let settle!: (value: T) => void
  const promise = new Promise<T>((resolve) => {
    settle = resolve
  })
  return { promise, settle }
}
const turn = () => new Promise(setImmediate)

beforeEach(() => {
  userState.leave()
  jest.clearAllMocks()
  isOwned.mockResolvedValue(false)
  getOnTap.mockResolvedValue({ code: 0, msg: '', data: { prepayid: 'order-1', orderString: 'order-1' } })
  toWechat.mockResolvedValue('支付')
})

test('a double tap makes one order and one payment, and the buyer owns it before the service knows', async () => {
  await Promise.all([payByWechat(), payByWechat()])
  expect(getOnTap.mock.calls).toEqual([['/buy', { id: 1 }]])
  expect(toWechat.mock.calls).toEqual([[expect.objectContaining({ prepayId: 'order-1' })]])
  expect(isBought('cake')).toBe(true)
  await payByAlipay()
  expect(getOnTap).toHaveBeenCalledTimes(1)
  userState.leave()
  expect(isBought('cake')).toBe(false)
})

test.each([
  ['the service says that it is owned', true, 1],
  ['the service does not answer', undefined, 0],
])('nobody pays when %s', async (_case, answer, successes) => {
  isOwned.mockResolvedValue(answer)
  await payByWechat()
  expect(getOnTap).not.toHaveBeenCalled()
  expect(onOwned).toHaveBeenCalledTimes(successes)
})

test.each([
  ['WeChat', 'cancelled', () => toWechat.mockRejectedValue({ code: USER_CANCELLED }), undefined],
  ['WeChat', 'failed', () => toWechat.mockRejectedValue(new Error('网络异常')), '网络异常'],
  ['Alipay', 'cancelled', () => toAlipay.mockResolvedValue({ resultStatus: '6001', memo: '取消' }), undefined],
  ['Alipay', 'failed', () => toAlipay.mockResolvedValue({ resultStatus: '4000' }), '支付失败，请重试'],
])('%s, %s: the service is asked again, and the next try can succeed', async (app, _end, fail, told) => {
  fail()
  const pay = app === 'WeChat' ? payByWechat : payByAlipay
  await pay()
  expect(jest.mocked(message).mock.calls).toEqual(told ? [[told]] : [])
  expect(isOwned).toHaveBeenCalledTimes(2)
  expect(onOwned).not.toHaveBeenCalled()
  toWechat.mockResolvedValue('支付')
  toAlipay.mockResolvedValue({ resultStatus: '9000' })
  await pay()
  expect(onOwned).toHaveBeenCalledTimes(1)
})

test('coins buy with the order alone; one that was lost on its way back still counts', async () => {
  const order = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true)
  isOwned.mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await buy({ item: 'cake', isOwned, order, onOwned })
  expect([order.mock.calls.length, onOwned.mock.calls.length]).toEqual([1, 1])
  await buy({ item: 'bread', isOwned, order, onOwned })
  expect(isBought('bread')).toBe(true)
})

describe('a payment app that stays silent', () => {
  async function comeBack(seconds: number) {
    await turn()
    jest.useFakeTimers()
    appState.mock.lastCall?.[1]('active')
    jest.advanceTimersByTime(seconds * 1000)
    jest.useRealTimers()
    await turn()
  }

  test('ends the try 5 s after the return, and its late success still counts, once', async () => {
    const { promise, settle } = later<unknown>()
    toWechat.mockReturnValueOnce(promise)
    const paying = payByWechat()
    await comeBack(4.9)
    payByWechat()
    expect(isOwned).toHaveBeenCalledTimes(1)
    await comeBack(5)
    await paying

    const second = later<boolean>()
    isOwned.mockReturnValueOnce(second.promise)
    const again = payByWechat()
    settle('支付')
    await turn()
    expect(isBought('cake')).toBe(true)
    second.settle(false)
    await again
    expect([getOnTap.mock.calls.length, onOwned.mock.calls.length]).toEqual([1, 1])
  })

  test('gives nothing to the next user of the phone', async () => {
    const { promise, settle } = later<unknown>()
    toWechat.mockReturnValueOnce(promise)
    const paying = payByWechat()
    await turn()
    userState.leave()
    settle('支付')
    await paying
    expect([isBought('cake'), onOwned.mock.calls.length]).toEqual([false, 0])
  })
})
