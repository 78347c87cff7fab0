import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import type { Unsent } from '@/core/sending/useSheetText'
import { backButton } from '@/platform/backButton'
import { CommentInputModal } from './CommentInputModal'

jest.useFakeTimers()
const slide = () => act(() => jest.advanceTimersByTime(500))

/** Opens the sheet with the text "戚风", and gives what closes and reopens it. */
function open(unsent: Unsent) {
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

test('the back button keeps a draft; "取消" gives it up', () => {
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

test('a change of what stands already outlives a screen above; the back button asks before it is lost', async () => {
  const { cancel, show, pressBack } = open('ask')
  show(false)
  show(true)
  expect(screen.getByDisplayValue('曲奇')).toBeTruthy()
  pressBack()
  expect(cancel).not.toHaveBeenCalled()
  // The first one belongs to the sheet.
  await act(async () => void fireEvent.press(screen.getAllByText('确定')[1]))
  expect(cancel).toHaveBeenCalledTimes(1)
})

test('who clears a text, to write it anew, has erased it only with "确定"', async () => {
  const keep = jest.fn()
  open({ keep })
  fireEvent.changeText(screen.getByDisplayValue('曲奇'), '')
  expect(keep).toHaveBeenLastCalledWith('戚风')
  await act(async () => void fireEvent.press(screen.getByText('确定')))
  expect(keep).toHaveBeenLastCalledWith('')
})
