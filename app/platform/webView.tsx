import { type ReactElement, type Ref, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'

export interface WebViewHandle {
  reload(): void
}

export interface WebViewProps {
  /** A web address, or a document of our own. */
  source: { uri: string } | { html: string }
  style?: StyleProp<ViewStyle>
  scrollEnabled?: boolean
  /** Lets a secure player load what its site still keeps without encryption. Browsers never do. */
  mixedContentMode?: 'always'
  /** A text that the document has sent with `ReactNativeWebView.postMessage`. */
  onMessage?(event: { nativeEvent: { data: string } }): void
  /** Loading has ended, also where it has failed. */
  onLoadEnd?(): void
  /** The user browses. A browser doesn't tell where to. */
  onNavigationStateChange?(page: { title: string; loading: boolean }): void
  /** Covers a page that could not be loaded. A browser doesn't tell which ones those are. */
  renderError?(): ReactElement
  ref?: Ref<WebViewHandle>
}

/** Shows a web page, which gets neither the phone's place nor its files. */
export function WebView({ ref, ...props }: WebViewProps) {
  const [ends, setEnds] = useState(0)
  return (
    <NativeWebView
      // A phone that needs memory ends the process of a page, and its view stays white for ever.
      key={ends}
      onRenderProcessGone={({ nativeEvent }) => {
        // A page that breaks by itself would do so again and again.
        if (!nativeEvent.didCrash) setEnds(ends + 1)
      }}
      ref={ref as Ref<NativeWebView>}
      allowsFullscreenVideo
      containerStyle={ownLayer}
      {...('html' in props.source && staysInside)}
      {...props}
    />
  )
}

/**
 * A document of our own tells the app where its links lead. What wants to open an app besides, this one among them, is a
 * player inside it, and needs no tap for that.
 */
const staysInside = {
  originWhitelist: ['*'],
  onShouldStartLoadWithRequest: ({ url }: { url: string }) => url.startsWith('http'),
}

/** Without a layer of its own a web view can end the app while its screen slides away. */
const ownLayer: ViewStyle = { opacity: 0.99, overflow: 'hidden' }
