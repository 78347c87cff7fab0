import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { SlideModal } from './SlideModal'

const dismissed = jest.fn()

function Page() {
  const [isOpen, setOpen] = useState(false)
  const [text, setText] = useState('')
  const dismiss = () => {
    setOpen(false)
    dismissed()
  }
  return (
    <>
      <Text onPress={() => setOpen(true)}>写评论</Text>
      <SlideModal visible={isOpen} onDismiss={dismiss}>
        <TextInput placeholder="评论" value={text} onChangeText={setText} />
        <Text onPress={() => setOpen(false)}>完成</Text>
      </SlideModal>
    </>
  )
}

const settle = () => act(() => jest.advanceTimersByTime(1000))

beforeEach(() => {
  jest.useFakeTimers()
  dismissed.mockClear()
  render(
    <>
      <Page />
      <Dialog ref={overlays.setHost} />
    </>,
  )
  fireEvent.press(screen.getByText('写评论'))
  settle()
})

test('re-renders its content with the page, and unmounts the content when the page closes the modal', () => {
  fireEvent.changeText(screen.getByPlaceholderText('评论'), '好吃')
  expect(screen.getByDisplayValue('好吃')).toBeTruthy()
  fireEvent.press(screen.getByText('完成'))
  expect(dismissed).not.toHaveBeenCalled()
  settle()
  expect(screen.queryByText('完成')).toBeNull()
  expect(dismissed).toHaveBeenCalledTimes(1)
})

test('can be opened again after the back button has closed it', () => {
  act(() => void overlays.hideView())
  expect(dismissed).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('写评论'))
  settle()
  expect(screen.getByText('完成')).toBeTruthy()
})

test('closes when its page unmounts', () => {
  // Keep the overlay host mounted: unmounting it would remove the modal as well.
  screen.rerender(
    <>
      {null}
      <Dialog ref={overlays.setHost} />
    </>,
  )
  expect(screen.queryByText('完成')).toBeNull()
})
