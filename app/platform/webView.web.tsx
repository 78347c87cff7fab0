import { type CSSProperties, useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { WebViewProps } from './webView'

/** Defines `ReactNativeWebView.postMessage` in HTML that the app provides, as web views on phones do. */
const POST_MESSAGE_SCRIPT = `<script>ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') }</script>`

/**
 * Permissions of the iframe. Other websites may use their own cookies and storage (`allow-same-origin`). HTML that the
 * app provides may not: it would have the app's origin, and could access the app.
 */
const SANDBOX_PERMISSIONS = {
  site: 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-same-origin',
  document: 'allow-scripts',
}

export function WebView({ source, style, scrollEnabled = true, onMessage, onLoadEnd }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)

  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow) onMessage?.({ nativeEvent: { data } })
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [onMessage])

  const content =
    'uri' in source
      ? { src: source.uri, sandbox: SANDBOX_PERMISSIONS.site }
      : { srcDoc: POST_MESSAGE_SCRIPT + source.html, sandbox: SANDBOX_PERMISSIONS.document }
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        // Use a new iframe for new HTML. In the same iframe, the browser's back button would lead back to the old HTML.
        key={content.srcDoc}
        ref={frame}
        title="web"
        {...content}
        style={iframeStyle}
        allowFullScreen
        scrolling={scrollEnabled ? 'auto' : 'no'}
        onLoad={onLoadEnd}
      />
    </View>
  )
}

const iframeStyle: CSSProperties = { display: 'block', width: '100%', height: '100%', border: 0 }
