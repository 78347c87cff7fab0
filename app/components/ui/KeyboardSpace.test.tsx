import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { common } from '@/core/style/common'
import { KeyboardSpace } from './KeyboardSpace'

test('the last line of a page stands above the keyboard, also where the phone has buttons', () => {
  common.bottomSpace = 48
  render(<KeyboardSpace />)
  const report = (event: string) => act(() => void DeviceEventEmitter.emit(event))
  expect(screen.toJSON()).toBeNull()
  report('keyboardDidShow')
  expect(screen.toJSON()).toHaveProperty('props.style.height', 48)
  report('keyboardDidHide')
  expect(screen.toJSON()).toBeNull()
})
