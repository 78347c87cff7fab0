import { askForConfirmation } from '@/core/dialog/confirm'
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

/** Opens a page that sells an oven. Its current price is 30. */
function open(refresh = async () => {}, isOnTop = true, fetchOnTap = async () => true) {
  const record = { get: () => oven(30), fetchOnTap } as unknown as LoadedRecord<Oven>
  const toOffer = (read: Immutable<Oven>) => ({ price: read.get('point') })
  const sale = { name: 'oven', record, toOffer, refresh }
  return new MulboPayment({ change() {}, isOnTop: () => isOnTop }, sale)
}
const flushPromises = () => new Promise(setImmediate)

test('a payment continues after its page has closed, and the next page waits for it and the new data', async () => {
  const ends: (() => void)[] = []
  const wait = () => new Promise<void>((resolve) => ends.push(resolve))
  const endAll = async () => {
    for (const end of ends.splice(0)) end()
    await flushPromises()
  }
  const pay = jest.fn(wait)

  open(wait, false).run(oven(30), pay)
  await flushPromises()
  const next = open(wait, false)
  next.run(oven(30), pay)
  await endAll()
  // The page that the user is on now reloads to show the new balance.
  expect(reload).toHaveBeenCalledTimes(1)
  next.run(oven(30), pay)
  await flushPromises()
  expect(pay).toHaveBeenCalledTimes(1)
  await endAll()
  next.run(oven(30), pay)
  await flushPromises()
  expect(pay).toHaveBeenCalledTimes(2)
  await endAll()
  await endAll()
})

test('asks for confirmation if the price differs from the one that the user saw', async () => {
  const pay = jest.fn(async () => 'order')
  jest.mocked(askForConfirmation).mockResolvedValueOnce(false)
  expect(await open().run(oven(3), pay)).toBeUndefined()
  expect(askForConfirmation).toHaveBeenCalledWith(expect.stringContaining('从 3 变成了 30'), expect.anything())
  expect(pay).not.toHaveBeenCalled()
  await flushPromises()
  expect(await open().run(oven(30), pay)).toBe('order')
})

test('a pending payment does not block the next user of the phone', async () => {
  const pay = jest.fn(() => new Promise(() => {}))
  for (const clientId of [5, 6]) {
    userState.applyEvent('login', { clientId })
    open().run(oven(30), pay)
    await flushPromises()
  }
  expect(pay).toHaveBeenCalledTimes(2)
})

test.each([
  ['the same user has logged in again', 7, 7],
  ['the user was a guest and has logged in', 0, 7],
])('continues a payment if %s meanwhile', async (_case, buyer, next) => {
  userState.applyEvent('logout')
  if (buyer) userState.applyEvent('login', { clientId: buyer })
  const pay = jest.fn(async () => 'order')
  const fetchOnTap = async () => {
    userState.applyEvent('refusal')
    userState.applyEvent('login', { clientId: next })
    return true
  }
  await open(undefined, true, fetchOnTap).run(oven(30), pay)
  expect(pay).toHaveBeenCalledTimes(1)
})
