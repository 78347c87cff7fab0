import { askForConfirmation } from '@/core/dialog/confirm'
import { message } from '@/core/util/message'
import { confirmLatestOffer, type Offer } from './offer'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

beforeEach(() => jest.clearAllMocks())

/**
 * Calls `confirmLatestOffer` with a mock server that returns these offers one after another, and repeats the last one.
 */
function agree(read: Offer, offers: Offer[], isOnTop = true) {
  const load = async () => (offers.length > 1 ? offers.shift() : offers[0])
  return confirmLatestOffer(read, load, () => isOnTop)
}
const questions = () => jest.mocked(askForConfirmation).mock.calls.map(([text]) => text)

test('asks about every change of the offer, including those made while the user was being asked', async () => {
  jest.mocked(askForConfirmation).mockResolvedValue(true)
  const to = (street: string) => ({ price: 30, details: { 收货地址: street } })
  expect(await agree(to('南京路'), [to('南京路')])).toEqual(to('南京路'))
  expect(questions()).toEqual([])
  expect(await agree({ ...to('南京路'), price: 20 }, [to('南京路'), to('淮海路')])).toEqual(to('淮海路'))
  expect(questions()).toEqual(['价格从 20 变成了 30，还要购买吗？', '收货地址变成了 淮海路，还要购买吗？'])
})

test.each([
  ['can’t be bought any more', { price: 30 }, { price: 300, obstacle: '已结束' }, '已结束'],
  ['is no longer free', { price: 0 }, { price: 30 }, '现在的价格是 30'],
])('stops and shows the reason if the item %s', async (_what, read, now, told) => {
  expect(await agree(read, [now])).toBeUndefined()
  expect(questions()).toEqual([])
  expect(message).toHaveBeenCalledWith(told)
})

test('asks nothing if the item has become free, or if the user has left the page', async () => {
  expect(await agree({ price: 30 }, [{ price: 0 }])).toEqual({ price: 0 })
  expect(await agree({ price: 30 }, [{ price: 40 }], false)).toBeUndefined()
  expect(questions()).toEqual([])
})
