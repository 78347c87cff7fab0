import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { backButton } from '@/platform/backButton'
import { CommentInputModal } from './CommentInputModal'

jest.useFakeTimers()
const slide = () => act(() => jest.advanceTimersByTime(500))

/** Opens the sheet with a text and changes it to "曲奇". Returns functions to close and reopen the sheet. */
function open(text?: string) {
  let pressBack = () => {}
  jest.spyOn(backButton, 'add').mockImplementation((press) => {
    pressBack = press
    return () => {}
  })
  const cancel = jest.fn()
  const draw = (visible: boolean) => (
    <>
      <Dialog ref={overlays.setHost} />
      <CommentInputModal {...{ visible, cancel, text }} draftName="title" title="标题" confirm={async () => true} />
    </>
  )
  render(draw(false))
  const show = (isVisible: boolean) => {
    screen.rerender(draw(isVisible))
    slide()
  }
  show(true)
  fireEvent.changeText(screen.getByDisplayValue(text ?? ''), '曲奇')
  return { cancel, show, pressBack: () => act(() => pressBack()) }
}

test('the back button keeps a new text, "取消" discards it', () => {
  const { cancel, show, pressBack } = open()
  pressBack()
  expect(cancel).toHaveBeenCalledTimes(1)
  show(false)
  show(true)
  expect(screen.getByDisplayValue('曲奇')).toBeTruthy()
  fireEvent.press(screen.getByText('取消'))
  show(false)
  show(true)
  expect(screen.getByDisplayValue('')).toBeTruthy()
})

test.each(['戚风', ''])('the back button asks before it discards changes to the field “%s”', async (text) => {
  const { cancel, show, pressBack } = open(text)
  show(false)
  show(true)
  expect(screen.getByDisplayValue('曲奇')).toBeTruthy()
  pressBack()
  expect(cancel).not.toHaveBeenCalled()
  // The first "确定" button is in the sheet, the second one in the dialog.
  await act(async () => void fireEvent.press(screen.getAllByText('确定')[1]))
  expect(cancel).toHaveBeenCalledTimes(1)
  show(false)
  show(true)
  expect(screen.getByDisplayValue(text)).toBeTruthy()
})
