import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { isApiRequest } from '@/core/http/encryptToken'
import { backButton } from './backButton'

export interface WebViewHandle {
  reload(): void
}

export interface WebViewProps {
  /** The URL of a web page, or HTML that the app provides. */
  source: { uri: string } | { html: string }
  style?: StyleProp<ViewStyle>
  scrollEnabled?: boolean
  /** Lets an HTTPS page, such as a video player, load files over plain HTTP. Browsers never allow that. */
  mixedContentMode?: 'always'
  /** Called with each text that the page sends with `ReactNativeWebView.postMessage`. */
  onMessage?(event: { nativeEvent: { data: string } }): void
  /** Called when the page has loaded or failed to load. */
  onLoadEnd?(): void
  /** Called when the user navigates to another page. Never called in browsers. */
  onNavigationStateChange?(page: { title: string; loading: boolean }): void
  /** Renders the view that replaces a page that failed to load. Never called in browsers. */
  renderError?(): ReactElement
  ref?: Ref<WebViewHandle>
}

/** Pages in this view can't access the phone's location or files. */
export function WebView({ ref, onMessage, ...props }: WebViewProps) {
  const [remountCount, setRemountCount] = useState(0)
  const [isFullScreen, setFullScreen] = useState(false)
  const view = useRef<NativeWebView>(null)
  useImperativeHandle(ref, () => ({ reload: () => view.current?.reload() }))

  // Let the back button end a video's full-screen mode. Android doesn't do that by itself: the app's screen would
  // close.
  useEffect(() => {
    if (!isFullScreen) return
    return backButton.add(() => {
      setFullScreen(false)
      view.current?.injectJavaScript('document.webkitExitFullscreen()')
      return true
    })
  }, [isFullScreen])

  return (
    <NativeWebView
      // Remount the view after the phone has killed the page's process to free memory: the old view would stay white.
      key={remountCount}
      onRenderProcessGone={({ nativeEvent }) => {
        // Don't reload a page that has crashed by itself: it would crash again and again.
        if (!nativeEvent.didCrash) setRemountCount(remountCount + 1)
      }}
      ref={view}
      allowsFullscreenVideo
      injectedJavaScript={FULL_SCREEN_SCRIPT}
      onMessage={(event) => {
        const { data } = event.nativeEvent
        if (data === FULL_SCREEN_ON_MESSAGE || data === FULL_SCREEN_OFF_MESSAGE)
          setFullScreen(data === FULL_SCREEN_ON_MESSAGE)
        else onMessage?.(event)
      }}
      containerStyle={separateLayerStyle}
      // Otherwise images and frames on other websites, or in posts, could send API requests with the user's cookies.
      thirdPartyCookiesEnabled={false}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('http') && !isApiRequest(url)}
      originWhitelist={'html' in props.source ? ALL_ORIGINS : undefined}
      {...props}
    />
  )
}

const FULL_SCREEN_ON_MESSAGE = 'full screen on'
const FULL_SCREEN_OFF_MESSAGE = 'full screen off'

/**
 * Script for each page that reports when a video enters or leaves full screen. Old web views only support the names
 * with "webkit".
 */
const FULL_SCREEN_SCRIPT = `
  for (const event of ['fullscreenchange', 'webkitfullscreenchange']) document.addEventListener(event, () =>
    ReactNativeWebView.postMessage(document.webkitFullscreenElement ? '${FULL_SCREEN_ON_MESSAGE}' : '${FULL_SCREEN_OFF_MESSAGE}'))
`

/**
 * `originWhitelist` for HTML that the app provides. With this list, the web view calls `onShouldStartLoadWithRequest`
 * for every link. By default, it opens links to other apps without asking, even if a player in the HTML follows them
 * without a tap by the user.
 */
const ALL_ORIGINS = ['*']

/**
 * A web view with full opacity can crash the app on Android while its screen is closing with an animation. A slightly
 * lower opacity prevents that, because the view is then rendered in a separate layer.
 */
const separateLayerStyle: ViewStyle = { opacity: 0.99, overflow: 'hidden' }
