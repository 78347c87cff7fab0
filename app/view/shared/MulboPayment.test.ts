import { page } from '@/core/page/page'
import { MulboPayment } from './MulboPayment'

test('a payment goes on when its page has closed, and the next page waits for it and for the fresh state', async () => {
  const ends: (() => void)[] = []
  const wait = () => new Promise<void>((resolve) => ends.push(resolve))
  const endAll = async () => {
    for (const end of ends.splice(0)) end()
    await new Promise(setImmediate)
  }
  const pay = jest.fn(wait)
  const reload = jest.spyOn(page, 'reload').mockImplementation()
  const open = () => new MulboPayment({ change() {}, isOnTop: () => false }, 'oven', wait)

  open().run(pay)
  const next = open()
  next.run(pay)
  await endAll()
  // What lies in front meanwhile shows the new balance.
  expect(reload).toHaveBeenCalledTimes(1)
  next.run(pay)
  expect(pay).toHaveBeenCalledTimes(1)
  await endAll()
  next.run(pay)
  expect(pay).toHaveBeenCalledTimes(2)
})
