/** Minimal mocks of the modules that only work on a phone. */

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
)
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))
jest.mock('expo-video', () => ({ VideoView: 'VideoView', useVideoPlayer: jest.fn() }))
jest.mock('expo-media-library', () => ({}))
jest.mock('@/platform/toast', () => ({ toast: { show: jest.fn() } }))
