import { isAgreed } from '@/core/dialog/confirm'
import { message } from '@/core/util/message'
import { agreeOn, type Offer } from './offer'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

beforeEach(() => jest.clearAllMocks())

/** The service gives these offers one after the other, the last one from then on. */
function agree(read: Offer, offers: Offer[], isOnTop = true) {
  const load = async () => (offers.length > 1 ? offers.shift() : offers[0])
  return agreeOn(read, load, () => isOnTop)
}
const questions = () => jest.mocked(isAgreed).mock.calls.map(([text]) => text)

test('who is asked about a change agrees to that alone: what changes meanwhile is asked about, too', async () => {
  jest.mocked(isAgreed).mockResolvedValue(true)
  const to = (street: string) => ({ price: 30, details: { 收货地址: street } })
  expect(await agree(to('南京路'), [to('南京路')])).toEqual(to('南京路'))
  expect(questions()).toEqual([])
  expect(await agree({ ...to('南京路'), price: 20 }, [to('南京路'), to('淮海路')])).toEqual(to('淮海路'))
  expect(questions()).toEqual(['价格从 20 变成了 30，还要购买吗？', '收货地址变成了 淮海路，还要购买吗？'])
})

test.each([
  ['what is not to be had any more', { price: 30 }, { price: 300, obstacle: '已结束' }, '已结束'],
  ['what was free a moment ago', { price: 0 }, { price: 30 }, '现在的价格是 30'],
])('nobody pays for %s, and the user reads why', async (_what, read, now, told) => {
  expect(await agree(read, [now])).toBeUndefined()
  expect(questions()).toEqual([])
  expect(message).toHaveBeenCalledWith(told)
})

test('what has become free is taken without a question, and who has left is asked nothing', async () => {
  expect(await agree({ price: 30 }, [{ price: 0 }])).toEqual({ price: 0 })
  expect(await agree({ price: 30 }, [{ price: 40 }], false)).toBeUndefined()
  expect(questions()).toEqual([])
})
