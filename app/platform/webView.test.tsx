import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, Linking } from 'react-native'
import { backButton } from './backButton'
import { WebView, type WebViewProps } from './webView'

const { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } = jest.requireActual(
  'react-native-webview/lib/WebViewShared',
)

/** Follows a link in a web view. Returns whether the web view loads it. */
async function followLink(source: WebViewProps['source'], url: string) {
  render(<WebView source={source} />)
  const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = screen.UNSAFE_getByType(
    'WebView' as never,
  ).props
  const load = jest.fn()
  await createOnShouldStartLoadWithRequest(
    load,
    originWhitelist,
    onShouldStartLoadWithRequest,
  )({ nativeEvent: { url } })
  return load.mock.calls[0][0]
}

test('links on web pages can open other apps, those in HTML that the app provides cannot', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  await followLink({ html: '<iframe>' }, 'pqo://app/recipe/1')
  expect(open).not.toHaveBeenCalled()
  await followLink({ uri: 'https://a.test' }, 'pqo://app/recipe/1')
  expect(open).toHaveBeenCalledTimes(1)
})

test.each([{ html: '<iframe>' }, { uri: 'https://a.test' }])('%j cannot send API requests', async (source) => {
  expect(await followLink(source, 'https://a.test/b')).toBe(true)
  expect(await followLink(source, 'https://api.test/login/deleteAccount?uuid=a&csrfToken=b')).toBe(false)
  expect(screen.UNSAFE_getByType('WebView' as never).props.thirdPartyCookiesEnabled).toBe(false)
})

test('reloads a page after the phone has killed its process, but not after the page has crashed by itself', () => {
  render(<WebView source={{ html: '<p>a</p>' }} />)
  const view = () => screen.UNSAFE_getByType('WebView' as never)
  const end = (didCrash: boolean) => fireEvent(view(), 'renderProcessGone', { nativeEvent: { didCrash } })
  const first = view()
  end(true)
  expect(view()).toBe(first)
  end(false)
  expect(view()).not.toBe(first)
})

test('the back button leaves the full screen of a video in the page before it closes the screen', () => {
  const listeners: Record<string, () => void> = {}
  const document = {
    addEventListener: (event: string, listener: () => void) => Object.assign(listeners, { [event]: listener }),
    webkitFullscreenElement: undefined as unknown,
    webkitExitFullscreen: () => switchFullScreen(undefined),
  }
  const switchFullScreen = (element: unknown) => {
    document.webkitFullscreenElement = element
    act(() => listeners.fullscreenchange?.())
  }
  const sendMessage = (data: string) => fireEvent(view(), 'message', { nativeEvent: { data } })
  const runInPage = (script: string) =>
    new Function('document', 'ReactNativeWebView', script)(document, { postMessage: sendMessage })
  const closeScreen = jest.fn(() => true)
  const onMessage = jest.fn()

  backButton.add(closeScreen)
  render(<WebView source={{ html: '<iframe>' }} onMessage={onMessage} />, {
    createNodeMock: () => ({ injectJavaScript: runInPage }),
  })
  const view = () => screen.UNSAFE_getByType('WebView' as never)
  runInPage(view().props.injectedJavaScript ?? '')
  switchFullScreen('video')
  act(() => DeviceEventEmitter.emit('hardwareBackPress'))
  expect(document.webkitFullscreenElement).toBeUndefined()
  expect(closeScreen).not.toHaveBeenCalled()
  act(() => DeviceEventEmitter.emit('hardwareBackPress'))
  expect(closeScreen).toHaveBeenCalled()
  sendMessage('a message of the page')
  expect(onMessage).toHaveBeenCalledTimes(1)
})
