import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { connectionType } from '@/platform/connectionType'
import { RetryingImage } from './RetryingImage'

test('an image that failed to load is loaded again when the network is back', () => {
  const reports: ((type: string) => void)[] = []
  jest.spyOn(connectionType, 'subscribe').mockImplementation((listener) => {
    reports.push(listener)
    return () => {}
  })
  render(<RetryingImage testID="cake" source={{ uri: 'https://a.test/cake.jpg' }} />)
  const first = screen.getByTestId('cake')
  expect(reports).toHaveLength(0)
  fireEvent(first, 'error', { nativeEvent: { error: 'offline' } })
  const report = (type: string) => act(() => reports[0](type))
  report('none')
  expect(screen.getByTestId('cake')).toBe(first)
  report('wifi')
  expect(screen.getByTestId('cake')).not.toBe(first)
})
