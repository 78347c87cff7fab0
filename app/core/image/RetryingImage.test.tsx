import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { settings } from '@/core/settings'
import { connectionMonitor } from '@/platform/connectionMonitor'
import { RetryingImage } from './RetryingImage'
import { SignedImage } from './SignedImage'

const reports: ((type: string) => void)[] = []
beforeEach(() => {
  reports.length = 0
  jest.spyOn(connectionMonitor, 'subscribe').mockImplementation((listener) => {
    reports.push(listener)
    return () => {}
  })
})

test.each([
  ['the network is back', 'none', 'wifi'],
  ['the phone changes from Wi-Fi to mobile data', 'wifi', 'cellular'],
])('an image that failed to load is loaded again when %s', (_name, former, next) => {
  render(<RetryingImage testID="cake" source={{ uri: 'https://a.test/cake.jpg' }} />)
  const first = screen.getByTestId('cake')
  expect(reports).toHaveLength(0)
  fireEvent(first, 'error', { nativeEvent: { error: 'offline' } })
  const report = (type: string) => act(() => reports[0](type))
  report(former)
  expect(screen.getByTestId('cake')).toBe(first)
  report(next)
  expect(screen.getByTestId('cake')).not.toBe(first)
})

test('an image that failed although the phone is online is loaded again a few times', () => {
  jest.useFakeTimers()
  render(<RetryingImage testID="cake" source={{ uri: 'https://a.test/cake.jpg' }} />)
  const seen = new Set()
  for (let i = 0; i < 9; i++) {
    seen.add(screen.getByTestId('cake'))
    fireEvent(screen.getByTestId('cake'), 'error', { nativeEvent: { error: 'Unable to resolve host' } })
    act(() => jest.advanceTimersByTime(60_000))
  }
  expect(seen.size).toBe(4)
  jest.useRealTimers()
})

test('an image gets a new signature if the network is back only after the old one has expired', () => {
  render(<SignedImage testID="cake" source={{ uri: `https://${settings.domain}/cake.jpg` }} />)
  fireEvent(screen.getByTestId('cake'), 'error', { nativeEvent: { error: 'offline' } })
  const later = Date.now() + 3_600_000
  jest.spyOn(Date, 'now').mockReturnValue(later)
  act(() => reports[0]('none'))
  act(() => reports[0]('wifi'))
  const [{ headers }] = screen.getByTestId('cake').props.source
  expect(Number.parseInt(headers.AuthExpire, 16) * 1000).toBeGreaterThan(later)
})
