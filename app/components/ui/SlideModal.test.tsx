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

test('its content follows the page, and leaves when the page closes it', () => {
  fireEvent.changeText(screen.getByPlaceholderText('评论'), '好吃')
  expect(screen.getByDisplayValue('好吃')).toBeTruthy()
  fireEvent.press(screen.getByText('完成'))
  expect(dismissed).not.toHaveBeenCalled()
  settle()
  expect(screen.queryByText('完成')).toBeNull()
  expect(dismissed).toHaveBeenCalledTimes(1)
})

test('after the back button has closed it, it opens again', () => {
  act(() => void overlays.hideView())
  expect(dismissed).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('写评论'))
  settle()
  expect(screen.getByText('完成')).toBeTruthy()
})

test('a page that leaves takes it along', () => {
  // The dialogs stay: they would take it along, too.
  screen.rerender(
    <>
      {null}
      <Dialog ref={overlays.setHost} />
    </>,
  )
  expect(screen.queryByText('完成')).toBeNull()
})
