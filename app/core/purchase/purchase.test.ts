import { AppState } from 'react-native'
import { askForConfirmation, confirm } from '@/core/dialog/confirm'
import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { syncServerTime } from '@/core/util/serverTime'
import { alipay } from '@/platform/alipay'
import { storage } from '@/platform/storage'
import { USER_CANCELLED_CODE } from '@/platform/userCancelled'
import { wechat } from '@/platform/wechat'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { payBridge } from './payBridge'
import { buy, isBought, onPurchaseChange, recordOwnership } from './purchase'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')
const toWechat = jest.spyOn(wechat, 'pay')
const toAlipay = jest.spyOn(alipay, 'pay')
const appState = jest.spyOn(AppState, 'addEventListener')

/** Whether the server says that the user owns the item. After a payment, it may still say false for a while. */
const isOwned = jest.fn<Promise<boolean | undefined>, []>()
const onOwned = jest.fn()
const isOnTop = jest.fn<boolean, []>()
let server: ReturnType<typeof mockServer>

/** Current price on the server. */
let price = 9
const load = async () => {
  const answer = await isOwned()
  return answer === undefined ? undefined : { isOwned: answer, price }
}
const purchase = { item: 'cake', seenOffer: { price }, load, isOnTop, onOwned }
const payByWechat = () => buy({ ...purchase, order: payBridge.wechat('/buy', { id: 1 }) })
const payByAlipay = () => buy({ ...purchase, order: payBridge.alipay('/buy') })

const later = <T>() => {
  let settle!: (value: T) => void
  const promise = new Promise<T>((resolve) => {
    settle = resolve
  })
  return { promise, settle }
}
const turn = () => new Promise(setImmediate)

/** Each test logs in as a new user, who has no purchases except those that the test stores before. */
let clientId = 0
const logIn = (id: number) => new loginClientModel().set({ clientId: id })
const logInAnew = () => logIn(++clientId)

beforeEach(() => {
  logInAnew()
  price = 9
  jest.clearAllMocks()
  isOwned.mockResolvedValue(false)
  isOnTop.mockReturnValue(true)
  server = mockServer({ '/buy': { prepayid: 'order-1', orderString: 'order-1' } })
  toWechat.mockResolvedValue('支付')
})

test('creates one order and one payment on a double tap, and counts the item as bought before the server confirms it', async () => {
  await Promise.all([payByWechat(), payByWechat()])
  expect(server.requests).toEqual([['/buy', { id: 1 }]])
  expect(toWechat.mock.calls).toEqual([[expect.objectContaining({ prepayId: 'order-1' })]])
  expect(isBought('cake')).toBe(true)
  await payByAlipay()
  expect(server.requests).toHaveLength(1)
})

test('notifies listeners when a purchase starts, and once when it has succeeded', async () => {
  const seen: boolean[] = []
  const end = onPurchaseChange(() => seen.push(isBought('cake')))
  await payByWechat()
  end()
  expect(seen).toEqual([false, true])
})

test.each([
  ['the server says that the user owns the item', true, 1],
  ['the server does not respond', undefined, 0],
])('sends no order if %s', async (_case, answer, successes) => {
  isOwned.mockResolvedValue(answer)
  await payByWechat()
  expect(server.requests).toEqual([])
  expect(onOwned).toHaveBeenCalledTimes(successes)
})

test.each([
  ['WeChat', 'cancelled', () => toWechat.mockRejectedValue({ code: USER_CANCELLED_CODE }), undefined],
  ['WeChat', 'failed', () => toWechat.mockRejectedValue(new Error('网络异常')), '网络异常'],
  ['Alipay', 'cancelled', () => toAlipay.mockResolvedValue({ resultStatus: '6001', memo: '取消' }), undefined],
  ['Alipay', 'failed', () => toAlipay.mockResolvedValue({ resultStatus: '4000' }), '支付失败，请重试'],
])(
  '%s payment %s: checks with the server whether the item was bought, and allows another try',
  async (app, _end, fail, told) => {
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
  },
)

test('skips the payment if the server needs only an order, and detects an order whose response was lost', async () => {
  const order = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true)
  isOwned.mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await buy({ ...purchase, order })
  expect([order.mock.calls.length, onOwned.mock.calls.length]).toEqual([1, 1])
  await buy({ ...purchase, item: 'bread', order })
  expect(isBought('bread')).toBe(true)
})

test.each([
  ['gets no response', LOST_RESPONSE],
  ['gets a response only after the logout', new Rejection('', ApiErrorCode.SENDER_LOGGED_OUT)],
])('if a payment by coins %s, asks before the user pays in another way', async (_case, failure) => {
  const payByCoins = () => buy({ ...purchase, order: payBridge.coins('/coinBuy') })
  server.responses['/coinBuy'] = new Rejection('Vondi不足')
  await payByCoins()
  server.responses['/coinBuy'] = failure
  await payByCoins()
  expect(await storage.getItem(`pqo_purchases_${clientId}`)).toMatch(/"cake":{.*"open"/)
  await payByWechat()
  expect(confirm).toHaveBeenCalledTimes(1)
  expect(server.getRequestedPaths()).toEqual(['/coinBuy', '/coinBuy'])
  jest.mocked(confirm).mock.lastCall?.[1]()
  await turn()
  expect([toWechat.mock.calls.length, isBought('cake')]).toEqual([1, true])
})

test('calls onOwned once if the server confirms a payment after the purchase has ended', async () => {
  server.responses['/coinBuy'] = LOST_RESPONSE
  isOwned.mockResolvedValue(false)
  await buy({ ...purchase, order: payBridge.coins('/coinBuy') })
  expect(onOwned).not.toHaveBeenCalled()
  for (const _ of ['once', 'twice']) await recordOwnership('cake', true)
  expect([isBought('cake'), onOwned.mock.calls.length]).toEqual([true, 1])
})

test('calls onOwned once if the response was lost and the page finds out first that the user owns the item', async () => {
  server.responses['/coinBuy'] = LOST_RESPONSE
  isOwned.mockResolvedValueOnce(false).mockResolvedValue(true)
  const loadPage = async () => {
    const offer = await load()
    await recordOwnership('cake', offer?.isOwned === true)
    return offer
  }
  await buy({ ...purchase, load: loadPage, order: payBridge.coins('/coinBuy') })
  expect([isBought('cake'), onOwned.mock.calls.length]).toEqual([true, 1])
})

test('opens no payment app if the user has left the page during the order, and allows another try', async () => {
  isOnTop.mockReturnValueOnce(false)
  await payByWechat()
  expect([server.requests.length, toWechat.mock.calls.length]).toEqual([1, 0])
  await payByWechat()
  expect(onOwned).toHaveBeenCalledTimes(1)
})

test.each([
  ['pays if the user agrees', true, 1],
  ['stops if the user declines', false, 0],
])('asks before the order if the price has changed: %s', async (_case, agrees, payments) => {
  price = 49
  jest.mocked(askForConfirmation).mockResolvedValue(agrees)
  await payByWechat()
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 9 变成了 49'), expect.anything())
  expect(toWechat).toHaveBeenCalledTimes(payments)
})

test('orders a series only when the server has confirmed the payment of its course', async () => {
  await buy({ ...purchase, item: 'slice', order: payBridge.wechat('/buy') })
  server.requests.length = 0
  jest.useFakeTimers()
  const buying = buy({ ...purchase, getParts: async () => ['slice'], order: payBridge.wechat('/buy') })
  await jest.advanceTimersByTimeAsync(2000)
  expect(jest.mocked(message).mock.calls).toEqual([[expect.stringContaining('正在确认')]])
  expect(isOwned).toHaveBeenCalledTimes(1)
  await recordOwnership('slice', true)
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  await buying
  expect([server.requests.length, jest.mocked(askForConfirmation).mock.calls.length]).toEqual([1, 0])
})

test('also waits for the payment of an item that only reduces the price, and doesn’t count that item as bought', async () => {
  const getDeducted = async () => ['slice']
  await buy({ ...purchase, item: 'guide', getDiscountItems: getDeducted, order: payBridge.wechat('/buy') })
  expect([isBought('guide'), isBought('slice')]).toEqual([true, false])
  logInAnew()
  await buy({ ...purchase, item: 'slice', order: payBridge.wechat('/buy') })
  server.requests.length = 0
  jest.useFakeTimers()
  const buying = buy({ ...purchase, item: 'guide', getDiscountItems: getDeducted, order: payBridge.wechat('/buy') })
  await jest.advanceTimersByTimeAsync(2000)
  expect(server.requests).toEqual([])
  await recordOwnership('slice', true)
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  await buying
  expect(server.requests).toHaveLength(1)
})

test('asks the user whether to order anyway if a related payment isn’t confirmed in time', async () => {
  await buy({ ...purchase, item: 'slice', order: payBridge.wechat('/buy') })
  server.requests.length = 0
  jest.useFakeTimers()
  for (const agrees of [false, true]) {
    jest.mocked(askForConfirmation).mockResolvedValue(agrees)
    const buying = buy({ ...purchase, getParts: async () => ['slice'], order: payBridge.wechat('/buy') })
    await jest.advanceTimersByTimeAsync(20_000)
    await buying
    expect(server.requests).toHaveLength(Number(agrees))
  }
  jest.useRealTimers()
})

test('doesn’t credit the buyer with what the next user owns, after a change of users during the purchase', async () => {
  const getParts = async () => {
    logIn(1000)
    return []
  }
  isOwned.mockResolvedValue(true)
  await buy({ ...purchase, getParts, order: payBridge.wechat('/buy') })
  logIn(clientId)
  expect(isBought('cake')).toBe(false)
})

test('waits if a series and its course are being bought at the same time', async () => {
  const order = jest.fn(async () => true)
  const series = { ...purchase, item: 'box', getParts: async () => ['slice'], order }
  const slice = { ...purchase, item: 'slice', order }
  jest.useFakeTimers()
  for (const [first, second] of [
    [slice, series],
    [series, slice],
  ]) {
    logInAnew()
    order.mockClear()
    const coins = later<boolean>()
    buy({ ...first, order: () => coins.promise })
    await jest.advanceTimersByTimeAsync(100)
    const buying = buy(second)
    await jest.advanceTimersByTimeAsync(2000)
    expect(order).not.toHaveBeenCalled()
    coins.settle(true)
    await jest.advanceTimersByTimeAsync(2000)
    await buying
    // The series includes the course, so the course is not ordered after it.
    expect(order).toHaveBeenCalledTimes(second === series ? 1 : 0)
  }
  jest.useRealTimers()
})

describe('a purchase stored on the phone', () => {
  const HOUR = 60 * 60 * 1000
  const key = () => `pqo_purchases_${clientId}`
  /** Simulates a restart of the app with a purchase that was stored some hours ago. */
  async function restart(stage: string, hours: number) {
    await storage.setItem(
      `pqo_purchases_${clientId + 1}`,
      JSON.stringify({ cake: { stage, time: Date.now() - hours * HOUR, parts: ['slice'] } }),
    )
    logInAnew()
    await recordOwnership('cake', false)
  }

  test('counts only for its buyer, also after logging out and in again', async () => {
    await buy({ ...purchase, getParts: async () => ['slice'], order: payBridge.wechat('/buy') })
    logIn(1000)
    expect(isBought('cake')).toBe(false)
    logIn(clientId)
    expect(['cake', 'slice'].map(isBought)).toEqual([true, true])
    expect(await storage.getItem(key())).toMatch(/"cake":{.*"slice".*"paid"/)
  })

  test('expires after three days, and is deleted when the server has confirmed it', async () => {
    await restart('paid', 71)
    expect(isBought('cake')).toBe(true)
    await recordOwnership('cake', true)
    expect([isBought('cake'), await storage.getItem(key())]).toEqual([true, null])
    await restart('paid', 73)
    expect(isBought('cake')).toBe(false)
  })

  test('still counts when the phone’s clock was wrong by days and has been corrected', async () => {
    const serverTime = Date.now()
    const sync = () => syncServerTime(new Response('', { headers: { date: new Date(serverTime).toUTCString() } }))
    const clock = jest.spyOn(Date, 'now').mockReturnValue(serverTime - 96 * HOUR)
    sync()
    await payByWechat()
    clock.mockRestore()
    sync()
    expect(isBought('cake')).toBe(true)
  })

  test.each([
    ['the same item', 'cake', []],
    ['a part of it', 'slice', []],
    ['a series with it', 'box', ['cake']],
  ])(
    'whose payment has an unknown result makes the app ask before the user pays for %s',
    async (_what, item, otherParts) => {
      await restart('open', 1)
      const getParts = async () => otherParts
      await buy({ ...purchase, item, getParts, order: payBridge.wechat('/buy') })
      expect(server.requests).toEqual([])
      jest.mocked(confirm).mock.lastCall?.[1]()
      await turn()
      expect([toWechat.mock.calls.length, isBought(item)]).toEqual([1, true])
    },
  )
})

describe('a payment app that reports no result', () => {
  async function comeBack(seconds: number) {
    await turn()
    jest.useFakeTimers()
    appState.mock.lastCall?.[1]('active')
    jest.advanceTimersByTime(seconds * 1000)
    jest.useRealTimers()
    await turn()
  }

  test('ends the purchase 5 s after the user’s return, and a later success still counts, once', async () => {
    const { promise, settle } = later<unknown>()
    toWechat.mockReturnValueOnce(promise)
    const paying = payByWechat()
    await comeBack(4.9)
    payByWechat()
    expect(isOwned).toHaveBeenCalledTimes(1)
    await comeBack(5)
    await paying
    expect(message).toHaveBeenCalledWith('还没有收到付款结果，请稍后再看')

    const second = later<boolean>()
    isOwned.mockReturnValueOnce(second.promise)
    const again = payByWechat()
    settle('支付')
    await turn()
    expect(isBought('cake')).toBe(true)
    second.settle(false)
    await again
    expect([server.requests.length, onOwned.mock.calls.length]).toEqual([1, 1])
  })

  test('credits a later success to the buyer, not to the next user of the phone', async () => {
    const { promise, settle } = later<unknown>()
    toWechat.mockReturnValueOnce(promise)
    const paying = payByWechat()
    await turn()
    logIn(1000)
    settle('支付')
    await paying
    expect([isBought('cake'), onOwned.mock.calls.length]).toEqual([false, 0])
    logIn(clientId)
    expect(isBought('cake')).toBe(true)
  })
})
