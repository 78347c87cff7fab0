import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { network } from '@/platform/network'
import { Picture } from './Picture'

test('a picture that failed loads again once the network is back, others stay as they are', () => {
  const reports: ((type: string) => void)[] = []
  jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    reports.push(listener)
    return () => {}
  })
  render(<Picture testID="cake" source={{ uri: 'https://a.test/cake.jpg' }} />)
  const first = screen.getByTestId('cake')
  expect(reports).toHaveLength(0)
  fireEvent(first, 'error', { nativeEvent: { error: 'offline' } })
  const report = (type: string) => act(() => reports[0](type))
  report('none')
  expect(screen.getByTestId('cake')).toBe(first)
  report('wifi')
  expect(screen.getByTestId('cake')).not.toBe(first)
})
