import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import type { UnsentTextPolicy } from '@/core/sending/useSheetText'
import { backButton } from '@/platform/backButton'
import { CommentInputModal } from './CommentInputModal'

jest.useFakeTimers()
const slide = () => act(() => jest.advanceTimersByTime(500))

/** Opens the sheet with the text "戚风" and changes it to "曲奇". Returns functions to close and reopen the sheet. */
function open(unsent: UnsentTextPolicy) {
  let pressBack = () => {}
  jest.spyOn(backButton, 'add').mockImplementation((press) => {
    pressBack = press
    return () => {}
  })
  const cancel = jest.fn()
  const draw = (visible: boolean) => (
    <>
      <Dialog ref={overlays.setHost} />
      <CommentInputModal {...{ visible, unsent, cancel }} title="标题" text="戚风" confirm={async () => true} />
    </>
  )
  render(draw(false))
  const show = (isVisible: boolean) => {
    screen.rerender(draw(isVisible))
    slide()
  }
  show(true)
  fireEvent.changeText(screen.getByDisplayValue('戚风'), '曲奇')
  return { cancel, show, pressBack: () => act(() => pressBack()) }
}

test('the back button keeps the draft, "取消" discards it', () => {
  const { cancel, show, pressBack } = open({ draft: 'title' })
  pressBack()
  expect(cancel).toHaveBeenCalledTimes(1)
  show(false)
  show(true)
  expect(screen.getByDisplayValue('曲奇')).toBeTruthy()
  fireEvent.press(screen.getByText('取消'))
  show(false)
  show(true)
  expect(screen.getByDisplayValue('戚风')).toBeTruthy()
})

test('keeps changes while another screen covers the sheet; the back button asks before it discards them', async () => {
  const { cancel, show, pressBack } = open('ask')
  show(false)
  show(true)
  expect(screen.getByDisplayValue('曲奇')).toBeTruthy()
  pressBack()
  expect(cancel).not.toHaveBeenCalled()
  // The first "确定" button is in the sheet, the second one in the dialog.
  await act(async () => void fireEvent.press(screen.getAllByText('确定')[1]))
  expect(cancel).toHaveBeenCalledTimes(1)
})

test('while the field is empty, calls keep with the original text; with an empty text only after "确定"', async () => {
  const keep = jest.fn()
  open({ keep })
  fireEvent.changeText(screen.getByDisplayValue('曲奇'), '')
  expect(keep).toHaveBeenLastCalledWith('戚风')
  await act(async () => void fireEvent.press(screen.getByText('确定')))
  expect(keep).toHaveBeenLastCalledWith('')
})
