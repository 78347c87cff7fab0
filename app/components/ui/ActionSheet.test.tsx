import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { ActionSheet } from './ActionSheet'

const remove = jest.fn()
const cancel = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  render(<Dialog ref={overlays.setHost} />)
  const buttons = [{ text: '管理食谱' }, { text: '删除', onPress: remove }]
  act(() => void overlays.showView({ view: <ActionSheet buttons={buttons} onCancel={cancel} /> }))
})

const settle = () => act(() => jest.advanceTimersByTime(1000))

test('calls onPress once after the sheet has closed, even after a double tap', () => {
  const button = screen.getByText('删除')
  fireEvent.press(button)
  fireEvent.press(button)
  expect(remove).not.toHaveBeenCalled()
  settle()
  expect(remove).toHaveBeenCalledTimes(1)
  expect(cancel).not.toHaveBeenCalled()
  expect(screen.queryByText('删除')).toBeNull()
})

test('a button without onPress only closes the sheet', () => {
  fireEvent.press(screen.getByText('管理食谱'))
  settle()
  expect(screen.queryByText('删除')).toBeNull()
  expect(remove).not.toHaveBeenCalled()
  expect(cancel).not.toHaveBeenCalled()
})
