import { act, render, renderHook, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { common } from '@/core/style/common'
import { KeyboardSpacer, useIsTyping } from './KeyboardSpacer'

const report = (event: string) => act(() => void DeviceEventEmitter.emit(event))

test('adds space for the navigation buttons while the keyboard is open', () => {
  common.bottomSpace = 48
  render(<KeyboardSpacer />)
  expect(screen.toJSON()).toBeNull()
  report('keyboardDidShow')
  expect(screen.toJSON()).toHaveProperty('props.style.height', 48)
  report('keyboardDidHide')
  expect(screen.toJSON()).toBeNull()
})

test('the user is not typing while the keyboard is closed, even if the text input has focus', () => {
  const { result } = renderHook(() => useIsTyping(true))
  expect(result.current).toBe(true)
  report('keyboardDidHide')
  expect(result.current).toBe(false)
  report('keyboardDidShow')
  expect(result.current).toBe(true)
})
