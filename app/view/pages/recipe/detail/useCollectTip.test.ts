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

test('shows the tip on the first three recipe pages', async () => {
  const told = []
  for (let i = 0; i < 4; i++) told.push((await openRecipe()).isTold)
  expect(told).toEqual([true, true, true, false])
})

test('does not show the tip again once the user has collected a recipe', async () => {
  const { result } = await openRecipe()
  act(() => result.current[1]())
  expect(result.current[0]).toBe(false)
  expect((await openRecipe()).isTold).toBe(false)
})
