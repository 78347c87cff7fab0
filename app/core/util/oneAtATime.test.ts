import { oneAtATime } from './oneAtATime'

test('ignores further calls until the first one has finished or failed', async () => {
  const task = jest.fn(async (amount: number) => {
    if (amount < 0) throw new Error('refused')
    return amount
  })
  const pay = oneAtATime(task)
  const paying = [pay(5), pay(6)]
  expect(await Promise.all(paying)).toEqual([5, undefined])
  await expect(pay(-1)).rejects.toThrow('refused')
  expect(await pay(7)).toBe(7)
  expect(task).toHaveBeenCalledTimes(3)
})
