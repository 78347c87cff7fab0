import { act, renderHook } from '@testing-library/react-native'
import { useSaveAndClose } from './useSaveAndClose'

test.each([
  { answer: true, meanwhile: '小麦', isClosed: true },
  { answer: false, meanwhile: '小麦', isClosed: false },
  { answer: true, meanwhile: '小麦子', isClosed: false },
])(
  'closes the form only if it was saved and has not changed in the meantime: %j',
  async ({ answer, meanwhile, isClosed }) => {
    const close = jest.fn()
    let answerLate = (_: boolean) => {}
    const save = () =>
      new Promise<boolean>((resolve) => {
        answerLate = resolve
      })
    const form = renderHook(({ name }: { name: string }) => useSaveAndClose(name, save, close), {
      initialProps: { name: '小麦' },
    })
    const saving = form.result.current()
    form.rerender({ name: meanwhile })
    await act(async () => {
      answerLate(answer)
      await saving
    })
    expect(close).toHaveBeenCalledTimes(Number(isClosed))
  },
)
