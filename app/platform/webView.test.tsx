import { fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { WebView, type WebViewProps } from './webView'

const { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } = jest.requireActual(
  'react-native-webview/lib/WebViewShared',
)

test('links on web pages can open other apps, those in HTML that the app provides cannot', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const openFrom = (source: WebViewProps['source']) => {
    render(<WebView source={source} />)
    const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = screen.UNSAFE_getByType(
      'WebView' as never,
    ).props
    const decide = createOnShouldStartLoadWithRequest(jest.fn(), originWhitelist, onShouldStartLoadWithRequest)
    return decide({ nativeEvent: { url: 'pqo://app/recipe/1' } })
  }
  await openFrom({ html: '<iframe>' })
  expect(open).not.toHaveBeenCalled()
  await openFrom({ uri: 'https://a.test' })
  expect(open).toHaveBeenCalledTimes(1)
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
