import { act, renderHook } from '@testing-library/react-native'
import { userState } from '@/core/session/userState'
import { useDraft } from './useDraft'

test('a text is there again until it is sent or its user has left', () => {
  const open = () => renderHook(() => useDraft('comment 5', ''))
  const first = open()
  act(() => first.result.current[1]('好吃'))
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('好吃')
  act(() => second.result.current[2]())
  second.unmount()
  const third = open()
  expect(third.result.current[0]).toBe('')
  act(() => third.result.current[1]('再来'))
  third.unmount()
  userState.leave()
  expect(open().result.current[0]).toBe('')
})

test('who leaves while a text is being sent, and comes back, sees it go', () => {
  const open = () => renderHook(() => useDraft('comment 6', ''))
  const first = open()
  act(() => first.result.current[1]('好吃'))
  const [, , forget] = first.result.current
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('好吃')
  act(forget)
  expect(second.result.current[0]).toBe('')
})
