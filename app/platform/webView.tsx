import { type ReactElement, type Ref, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'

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

/** Shows a web page. The page can't access the phone's location or files. */
export function WebView({ ref, ...props }: WebViewProps) {
  const [remountCount, setRemountCount] = useState(0)
  return (
    <NativeWebView
      // Remount the view after the phone has killed the page's process to free memory: the old view would stay white.
      key={remountCount}
      onRenderProcessGone={({ nativeEvent }) => {
        // Don't reload a page that has crashed by itself: it would crash again and again.
        if (!nativeEvent.didCrash) setRemountCount(remountCount + 1)
      }}
      ref={ref as Ref<NativeWebView>}
      allowsFullscreenVideo
      containerStyle={separateLayerStyle}
      {...('html' in props.source && blockAppLinksProps)}
      {...props}
    />
  )
}

/**
 * Props for HTML that the app provides. They block links that open apps, because such links come from players embedded
 * in the HTML, which can follow them without a tap. The HTML's own links don't load here: they are reported to the app
 * through `onMessage`.
 */
const blockAppLinksProps = {
  originWhitelist: ['*'],
  onShouldStartLoadWithRequest: ({ url }: { url: string }) => url.startsWith('http'),
}

/**
 * A web view with full opacity can crash the app on Android while its screen is closing with an animation. A slightly
 * lower opacity prevents that, because the view is then rendered in a separate layer.
 */
const separateLayerStyle: ViewStyle = { opacity: 0.99, overflow: 'hidden' }
