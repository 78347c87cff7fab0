import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { fromJS } from 'immutable'
import { DeviceEventEmitter } from 'react-native'
import { ContestEntryPage } from './ContestEntryPage'

test('the back button closes the dialog that asks to confirm the vote, not the page', () => {
  const vote = jest.fn()
  render(<ContestEntryPage entry={fromJS({ clientName: '小麦' }) as never} setShare={jest.fn()} vote={vote} />)
  fireEvent.press(screen.getByLabelText('投票'))
  screen.getByText('是否投给【小麦】')
  act(() => DeviceEventEmitter.emit('hardwareBackPress'))
  expect(screen.queryByText('是否投给【小麦】')).toBeNull()
})
