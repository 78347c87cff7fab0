import { type CSSProperties, useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { WebViewProps } from './webView'

/** Gives a document of our own what the phone's web view gives it. */
const BRIDGE = `<script>ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') }</script>`

/** Other sites keep their cookies. A document of our own has no origin, or it could reach into the app. */
const RIGHTS = {
  site: 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-same-origin',
  document: 'allow-scripts',
}

/** Shows a web page in a frame that it can't break out of. */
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
      ? { src: source.uri, sandbox: RIGHTS.site }
      : { srcDoc: BRIDGE + source.html, sandbox: RIGHTS.document }
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        // Another document gets a frame of its own: in the same one, the browser's back button would lead to the first.
        key={content.srcDoc}
        ref={frame}
        title="web"
        {...content}
        style={fill}
        allowFullScreen
        scrolling={scrollEnabled ? 'auto' : 'no'}
        onLoad={onLoadEnd}
      />
    </View>
  )
}

const fill: CSSProperties = { display: 'block', width: '100%', height: '100%', border: 0 }
