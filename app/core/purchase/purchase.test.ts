import { AppState } from 'react-native'
import { confirm, isAgreed } from '@/core/dialog/confirm'
import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { type Failure, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { alipay } from '@/platform/alipay'
import { storage } from '@/platform/storage'
import { USER_CANCELLED } from '@/platform/userCancelled'
import { wechat } from '@/platform/wechat'
import { payBridge } from './payBridge'
import { buy, isBought, onPurchase, reconcile } from './purchase'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')
const toWechat = jest.spyOn(wechat, 'pay')
const toAlipay = jest.spyOn(alipay, 'pay')
const appState = jest.spyOn(AppState, 'addEventListener')

/** What the service knows: late notices let it say false for a while after a payment. */
const isOwned = jest.fn<Promise<boolean | undefined>, []>()
const onOwned = jest.fn()
const isOnTop = jest.fn<boolean, []>()
const getOnTap = jest.spyOn(http, 'getOnTap')

/** What it costs now. */
let price = 9
const load = async () => {
  const answer = await isOwned()
  return answer === undefined ? undefined : { isOwned: answer, price }
}
const purchase = { item: 'cake', read: { price }, load, isOnTop, onOwned }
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

/** Everybody begins with nothing, or with what an earlier run of the app has kept. */
let clientId = 0
const logIn = (id: number) => new loginClientModel().set({ clientId: id })
const logInAnew = () => logIn(++clientId)

beforeEach(() => {
  logInAnew()
  price = 9
  jest.clearAllMocks()
  isOwned.mockResolvedValue(false)
  isOnTop.mockReturnValue(true)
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
})

test('a purchase is announced when it begins, and once when it has succeeded', async () => {
  const seen: boolean[] = []
  const end = onPurchase(() => seen.push(isBought('cake')))
  await payByWechat()
  end()
  expect(seen).toEqual([false, true])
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
  await buy({ ...purchase, order })
  expect([order.mock.calls.length, onOwned.mock.calls.length]).toEqual([1, 1])
  await buy({ ...purchase, item: 'bread', order })
  expect(isBought('bread')).toBe(true)
})

test.each<[string, Failure]>([
  ['is lost', { msg: '' }],
  ['comes after their owner has logged out', { code: ApiErrorCode.SENDER_GONE, msg: '' }],
])('coins whose answer %s may be gone: who then chooses another way to pay is asked first', async (_case, failure) => {
  const post = jest.spyOn(http, 'post')
  const payByCoins = () => buy({ ...purchase, order: payBridge.coins('/coinBuy') })
  post.mockResolvedValueOnce({ code: 1, msg: 'Vondi不足' })
  await payByCoins()
  post.mockResolvedValueOnce(failure)
  await payByCoins()
  expect(await storage.getItem(`pqo_purchases_${clientId}`)).toMatch(/"cake":{.*"open"/)
  await payByWechat()
  expect(confirm).toHaveBeenCalledTimes(1)
  expect(getOnTap).not.toHaveBeenCalled()
  jest.mocked(confirm).mock.lastCall?.[1]()
  await turn()
  expect([toWechat.mock.calls.length, isBought('cake')]).toEqual([1, true])
})

test('who has paid hears so once, also when the service tells it after the purchase has ended', async () => {
  jest.spyOn(http, 'post').mockResolvedValueOnce({ msg: '' })
  isOwned.mockResolvedValue(false)
  await buy({ ...purchase, order: payBridge.coins('/coinBuy') })
  expect(onOwned).not.toHaveBeenCalled()
  for (const _ of ['once', 'twice']) await reconcile('cake', true)
  expect([isBought('cake'), onOwned.mock.calls.length]).toEqual([true, 1])
})

test('who has paid hears so once, also when the answer was lost and the page has told of it first', async () => {
  jest.spyOn(http, 'post').mockResolvedValueOnce({ msg: '' })
  isOwned.mockResolvedValueOnce(false).mockResolvedValue(true)
  const loadPage = async () => {
    const offer = await load()
    await reconcile('cake', offer?.isOwned === true)
    return offer
  }
  await buy({ ...purchase, load: loadPage, order: payBridge.coins('/coinBuy') })
  expect([isBought('cake'), onOwned.mock.calls.length]).toEqual([true, 1])
})

test('no payment app opens for who has left while the order was on its way, and the next try can succeed', async () => {
  isOnTop.mockReturnValueOnce(false)
  await payByWechat()
  expect([getOnTap.mock.calls.length, toWechat.mock.calls.length]).toEqual([1, 0])
  await payByWechat()
  expect(onOwned).toHaveBeenCalledTimes(1)
})

test.each([
  ['who agrees pays it', true, 1],
  ['who does not pays nothing', false, 0],
])('a price that has changed is asked about before the order: %s', async (_case, agrees, payments) => {
  price = 49
  jest.mocked(isAgreed).mockResolvedValue(agrees)
  await payByWechat()
  expect(isAgreed).toHaveBeenCalledWith(expect.stringContaining('从 9 变成了 49'), expect.anything())
  expect(toWechat).toHaveBeenCalledTimes(payments)
})

test('a series waits for the payment of its course, and then costs less', async () => {
  await buy({ ...purchase, item: 'slice', order: payBridge.wechat('/buy') })
  getOnTap.mockClear()
  jest.useFakeTimers()
  const buying = buy({ ...purchase, getParts: async () => ['slice'], order: payBridge.wechat('/buy') })
  await jest.advanceTimersByTimeAsync(2000)
  expect(jest.mocked(message).mock.calls).toEqual([[expect.stringContaining('正在确认')]])
  expect(isOwned).toHaveBeenCalledTimes(1)
  await reconcile('slice', true)
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  await buying
  expect([getOnTap.mock.calls.length, jest.mocked(isAgreed).mock.calls.length]).toEqual([1, 0])
})

test('what a paid course makes cheaper waits for that payment, too, but does not bring the course', async () => {
  const getDeducted = async () => ['slice']
  await buy({ ...purchase, item: 'guide', getDeducted, order: payBridge.wechat('/buy') })
  expect([isBought('guide'), isBought('slice')]).toEqual([true, false])
  logInAnew()
  await buy({ ...purchase, item: 'slice', order: payBridge.wechat('/buy') })
  getOnTap.mockClear()
  jest.useFakeTimers()
  const buying = buy({ ...purchase, item: 'guide', getDeducted, order: payBridge.wechat('/buy') })
  await jest.advanceTimersByTimeAsync(2000)
  expect(getOnTap).not.toHaveBeenCalled()
  await reconcile('slice', true)
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  await buying
  expect(getOnTap).toHaveBeenCalledTimes(1)
})

test('while that stays away, the user decides', async () => {
  await buy({ ...purchase, item: 'slice', order: payBridge.wechat('/buy') })
  getOnTap.mockClear()
  jest.useFakeTimers()
  for (const agrees of [false, true]) {
    jest.mocked(isAgreed).mockResolvedValue(agrees)
    const buying = buy({ ...purchase, getParts: async () => ['slice'], order: payBridge.wechat('/buy') })
    await jest.advanceTimersByTimeAsync(20_000)
    await buying
    expect(getOnTap).toHaveBeenCalledTimes(Number(agrees))
  }
  jest.useRealTimers()
})

test('what the next member of the phone owns is not the buyer’s, who has left while the parts were on their way', async () => {
  const getParts = async () => {
    logIn(1000)
    return []
  }
  isOwned.mockResolvedValue(true)
  await buy({ ...purchase, getParts, order: payBridge.wechat('/buy') })
  logIn(clientId)
  expect(isBought('cake')).toBe(false)
})

test('a series waits while its course is being bought, and so does a course of a series', async () => {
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
    // Who has the whole series has its course.
    expect(order).toHaveBeenCalledTimes(second === series ? 1 : 0)
  }
  jest.useRealTimers()
})

describe('what was paid stays on the phone', () => {
  const HOUR = 60 * 60 * 1000
  const key = () => `pqo_purchases_${clientId}`
  /** The app starts after an earlier run has kept this. */
  async function restart(stage: string, hours: number) {
    await storage.setItem(
      `pqo_purchases_${clientId + 1}`,
      JSON.stringify({ cake: { stage, time: Date.now() - hours * HOUR, parts: ['slice'] } }),
    )
    logInAnew()
    await reconcile('cake', false)
  }

  test('for its buyer alone, who may log out and in again', async () => {
    await buy({ ...purchase, getParts: async () => ['slice'], order: payBridge.wechat('/buy') })
    logIn(1000)
    expect(isBought('cake')).toBe(false)
    logIn(clientId)
    expect(['cake', 'slice'].map(isBought)).toEqual([true, true])
    expect(await storage.getItem(key())).toMatch(/"cake":{.*"slice".*"paid"/)
  })

  test('for three days at most, and only until the service knows it', async () => {
    await restart('paid', 71)
    expect(isBought('cake')).toBe(true)
    await reconcile('cake', true)
    expect([isBought('cake'), await storage.getItem(key())]).toEqual([true, null])
    await restart('paid', 73)
    expect(isBought('cake')).toBe(false)
  })

  test.each([
    ['it', 'cake', []],
    ['a part of it', 'slice', []],
    ['the whole', 'box', ['cake']],
  ])(
    'and who was in the payment app when ours ended is asked before they pay for %s',
    async (_what, item, otherParts) => {
      await restart('open', 1)
      const getParts = async () => otherParts
      await buy({ ...purchase, item, getParts, order: payBridge.wechat('/buy') })
      expect(getOnTap).not.toHaveBeenCalled()
      jest.mocked(confirm).mock.lastCall?.[1]()
      await turn()
      expect([toWechat.mock.calls.length, isBought(item)]).toEqual([1, true])
    },
  )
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
    expect(message).toHaveBeenCalledWith('还没有收到付款结果，请稍后再看')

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

  test('gives nothing to the next user of the phone, and its buyer finds it later', async () => {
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
