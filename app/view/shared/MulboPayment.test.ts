import { isAgreed } from '@/core/dialog/confirm'
import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { userState } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { MulboPayment } from './MulboPayment'

jest.mock('@/core/dialog/confirm')
const reload = jest.spyOn(page, 'reload').mockImplementation()

interface Oven {
  point: number
}
const oven = (point: number) => toImmutable<Oven>({ point })

/** A page that sells the oven, which costs 30 by now. */
function open(refresh = async () => {}, isOnTop = true, fetchOnTap = async () => true) {
  const record = { get: () => oven(30), fetchOnTap } as unknown as LoadedRecord<Oven>
  const toOffer = (read: Immutable<Oven>) => ({ price: read.get('point') })
  const sale = { name: 'oven', foundIn: '兑换记录', record, toOffer, refresh }
  return new MulboPayment({ change() {}, isOnTop: () => isOnTop }, sale)
}
const turn = () => new Promise(setImmediate)

test('a payment goes on when its page has closed, and the next page waits for it and for the fresh state', async () => {
  const ends: (() => void)[] = []
  const wait = () => new Promise<void>((resolve) => ends.push(resolve))
  const endAll = async () => {
    for (const end of ends.splice(0)) end()
    await turn()
  }
  const pay = jest.fn(wait)

  open(wait, false).run(oven(30), pay)
  await turn()
  const next = open(wait, false)
  next.run(oven(30), pay)
  await endAll()
  // What lies in front meanwhile shows the new balance.
  expect(reload).toHaveBeenCalledTimes(1)
  next.run(oven(30), pay)
  await turn()
  expect(pay).toHaveBeenCalledTimes(1)
  await endAll()
  next.run(oven(30), pay)
  await turn()
  expect(pay).toHaveBeenCalledTimes(2)
  await endAll()
  await endAll()
})

test('nobody pays another price than the question has named', async () => {
  const pay = jest.fn(async () => 'order')
  jest.mocked(isAgreed).mockResolvedValueOnce(false)
  expect(await open().run(oven(3), pay)).toBeUndefined()
  expect(isAgreed).toHaveBeenCalledWith(expect.stringContaining('从 3 变成了 30'), expect.anything())
  expect(pay).not.toHaveBeenCalled()
  await turn()
  expect(await open().run(oven(30), pay)).toBe('order')
})

test('the next member of the phone waits for nobody’s payment but their own', async () => {
  const pay = jest.fn(() => new Promise(() => {}))
  for (const clientId of [5, 6]) {
    userState.tell('login', { clientId })
    open().run(oven(30), pay)
    await turn()
  }
  expect(pay).toHaveBeenCalledTimes(2)
})

test.each([
  ['another member has logged in', 7, 8, 0],
  ['the buyer has logged in again', 7, 7, 1],
  ['the buyer, a guest, has logged in', 0, 7, 1],
])('when %s before the price is there, nobody pays for somebody else', async (_case, buyer, next, payments) => {
  userState.tell('logout')
  if (buyer) userState.tell('login', { clientId: buyer })
  const pay = jest.fn(async () => 'order')
  const fetchOnTap = async () => {
    userState.tell('refusal')
    userState.tell('login', { clientId: next })
    return true
  }
  await open(undefined, true, fetchOnTap).run(oven(30), pay)
  expect(pay).toHaveBeenCalledTimes(payments)
})
