import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { PictureViewer } from './PictureViewer'

jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  default: { View: 'View', createAnimatedComponent: (component: unknown) => component },
  useSharedValue: (value: number) => ({ value }),
  useAnimatedStyle: () => ({}),
  withTiming: (value: number) => value,
}))
jest.mock('react-native-zoom-toolkit', () => ({ ResumableZoom: 'ResumableZoom' }))

test('a picture that failed to load is loaded again', () => {
  jest.useFakeTimers()
  render(<PictureViewer urls={['https://a.test/1.jpg']} index={0} onChange={jest.fn()} onClose={jest.fn()} />)
  const picture = () => screen.UNSAFE_getByType('ViewManagerAdapter_ExpoImage' as never)
  const first = picture()
  fireEvent(first, 'error', { nativeEvent: { error: 'Unable to resolve host' } })
  act(() => jest.advanceTimersByTime(60_000))
  expect(picture()).not.toBe(first)
})
