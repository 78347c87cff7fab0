import { act, render, renderHook, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { common } from '@/core/style/common'
import { KeyboardSpace, useIsTyping } from './KeyboardSpace'

const report = (event: string) => act(() => void DeviceEventEmitter.emit(event))

test('the last line of a page stands above the keyboard, also where the phone has buttons', () => {
  common.bottomSpace = 48
  render(<KeyboardSpace />)
  expect(screen.toJSON()).toBeNull()
  report('keyboardDidShow')
  expect(screen.toJSON()).toHaveProperty('props.style.height', 48)
  report('keyboardDidHide')
  expect(screen.toJSON()).toBeNull()
})

test('who closes the keyboard types no more until it is back, though the field keeps the focus', () => {
  const { result } = renderHook(() => useIsTyping(true))
  expect(result.current).toBe(true)
  report('keyboardDidHide')
  expect(result.current).toBe(false)
  report('keyboardDidShow')
  expect(result.current).toBe(true)
})
