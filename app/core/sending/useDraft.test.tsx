import { act, renderHook } from '@testing-library/react-native'
import { userState } from '@/core/session/userState'
import { useDraft } from './useDraft'

const open = () => renderHook(() => useDraft('comment 5', ''))

test('a text is there again until it is given up or its user has left', () => {
  const first = open()
  act(() => first.result.current[1]('好吃'))
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('好吃')
  act(() => second.result.current[2].giveUp())
  second.unmount()
  const third = open()
  expect(third.result.current[0]).toBe('')
  act(() => third.result.current[1]('再来'))
  third.unmount()
  userState.leave()
  expect(open().result.current[0]).toBe('')
})

test.each([
  { meanwhile: '好吃', answer: true, left: '' },
  { meanwhile: '好吃', answer: false, left: '好吃' },
  { meanwhile: '好吃，谢谢', answer: true, left: '好吃，谢谢' },
])('a late answer ends a draft only as it was sent: %j', async ({ meanwhile, answer, left }) => {
  let answerLate = (_: boolean) => {}
  const first = open()
  act(() => first.result.current[1]('好吃'))
  const sending = first.result.current[2].send(
    () =>
      new Promise((resolve) => {
        answerLate = resolve
      }),
  )
  first.unmount()
  const second = open()
  act(() => second.result.current[1](meanwhile))
  await act(async () => {
    answerLate(answer)
    expect(await sending).toBe(answer)
  })
  expect(second.result.current[0]).toBe(left)
})
