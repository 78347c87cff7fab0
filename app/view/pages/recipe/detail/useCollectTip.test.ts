import { act, renderHook } from '@testing-library/react-native'
import { storage } from '@/platform/storage'
import { useCollectTip } from './useCollectTip'

jest.useFakeTimers()
beforeEach(() => storage.clear())

async function openRecipe() {
  const page = renderHook(useCollectTip)
  await act(() => jest.advanceTimersByTimeAsync(6000))
  const isTold = page.result.current[0]
  return { isTold, ...page }
}

test('three recipes tell of collecting', async () => {
  const told = []
  for (let i = 0; i < 4; i++) told.push((await openRecipe()).isTold)
  expect(told).toEqual([true, true, true, false])
})

test('who collects is not told again', async () => {
  const { result } = await openRecipe()
  act(() => result.current[1]())
  expect(result.current[0]).toBe(false)
  expect((await openRecipe()).isTold).toBe(false)
})
