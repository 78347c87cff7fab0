import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useKeepCoverUntil } from '@/components/ui/LoadingCover'
import { usePreservedState } from '@/core/framework/preservedState'
import { parseHTML, replaceATagStyle, replaceTagStyle } from '@/core/image/html'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import type { HtmlTagStyle } from '@/core/style/common'
import { tryParseJson } from '@/core/util/tryParseJson'
import { deviceIdentity } from '@/platform/deviceIdentity'
import { WebView, type WebViewProps } from '@/platform/webView'
import { sanitizeHtml } from './sanitizeHtml'

export interface HtmlWebViewProps extends Partial<WebViewProps> {
  html?: string
  width: number
  /** Makes the view as high as its content (the default). If false, `style` sets the size. */
  autoHeight?: boolean
  replaceTagStyle?: readonly HtmlTagStyle[]
  /** Shows small pictures in their own size. By default all pictures are stretched to the full width. */
  keepsPictureSize?: boolean
  /**
   * Called when the view has grown to the height of its content. Without this callback, a surrounding `LoadingCover`
   * hides the whole page until then. Parents that set the callback have to hide the content below the view themselves,
   * because it moves down when the view grows.
   */
  onSized?(): void
  style?: StyleProp<ViewStyle>
}

/**
 * Height until the content has been measured. Not 0, because browsers can't measure the content of an iframe without
 * height.
 */
const UNMEASURED_HEIGHT = 1

/**
 * Secret that `DOCUMENT_SCRIPT` adds to its messages. The app ignores messages without the secret: on phones, embedded
 * video players can send messages, too, but they can't read the script.
 */
const MESSAGE_SECRET = deviceIdentity.createId()

/** A message from `DOCUMENT_SCRIPT`: the height of the content, or the address of a pressed link. */
interface DocumentMessage {
  key?: string
  height?: number
  link?: string
}

/**
 * Runs in the web view, and reports the height of the content and the pressed links to the app. The script isn't
 * compiled: use only syntax that old web views support, as some phones never update them.
 */
const DOCUMENT_SCRIPT = `
  const report = (fact) => ReactNativeWebView.postMessage(JSON.stringify(Object.assign(fact, { key: '${MESSAGE_SECRET}' })))
  const root = document.documentElement
  const measure = () => report({ height: root.offsetHeight })
  // Measure once right away: in browsers, ResizeObserver doesn't fire while the document is out of view.
  measure()
  if (window.ResizeObserver) new ResizeObserver(measure).observe(root)
  else for (const event of ['load', 'error', 'loadedmetadata', 'toggle']) document.addEventListener(event, measure, true)
  document.addEventListener('click', (event) => {
    const anchor = event.target.closest('a')
    const link = anchor && anchor.getAttribute('href')
    if (!link) return
    event.preventDefault()
    report({ link })
  })
`

const wrapInHtmlDocument = (content: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1.0,maximum-scale=1.0,minimum-scale=1.0,user-scalable=no">
<style>
  html { padding-bottom: 20px; }
  body {
    margin: 0;
    color: ${colors.black31};
    font-family: sans-serif;
    overflow-wrap: break-word;
    -webkit-user-select: none;
    -webkit-touch-callout: none;
  }
  p { margin: 0; }
  img { height: auto !important; }
  iframe, video { max-width: 100%; }
</style>
<body>${content}<script>${DOCUMENT_SCRIPT}</script></body>`

async function createWebViewSource(
  html: string,
  width: number,
  tagStyles?: readonly HtmlTagStyle[],
  keepsPictureSize?: boolean,
) {
  let content = parseHTML(html, width, keepsPictureSize)
  for (const { tag, style } of tagStyles ?? []) content = replaceTagStyle(content, tag, style)
  if (tagStyles) content = replaceATagStyle(content)
  return { html: wrapInHtmlDocument(await sanitizeHtml(content)) }
}

/** Shows HTML from the server or from users in a web view that is as high as its content. Links open in the app. */
export function HtmlWebView(props: HtmlWebViewProps) {
  const { html = '', width, autoHeight = true, onSized, style, ...others } = props
  const { replaceTagStyle: tagStyles, keepsPictureSize, ...webViewProps } = others
  const [source, setSource] = useState<WebViewProps['source']>()
  // Preserve the height while the view is unmounted, e.g. because it's scrolled out of the list. Otherwise the content
  // below would jump when the view is mounted again.
  const [height, setHeight] = usePreservedState(`HtmlWebView ${width} ${html}`, UNMEASURED_HEIGHT)

  useKeepCoverUntil(!html || !autoHeight || height > UNMEASURED_HEIGHT || Boolean(onSized))

  // Remove a web view with a video while another screen is on top. The app can't pause the video, so its sound would go
  // on.
  const isSilenced = !useIsScreenFocused() && /<(audio|embed|iframe|video)\b/i.test(html)

  // Prepare the document only once, not on every render: it contains signed picture URLs, which are different each
  // time, so the web view would load the document again.
  useEffect(() => {
    if (!html) return
    if (isSilenced) return setSource(undefined)
    let isCurrent = true
    createWebViewSource(html, width, tagStyles, keepsPictureSize).then((document) => {
      if (isCurrent) setSource(document)
    })
    return () => {
      isCurrent = false
    }
  }, [html, width, tagStyles, keepsPictureSize, isSilenced])

  const handleMessage = (message: string) => {
    const { key, height, link } = tryParseJson<DocumentMessage>(message) ?? {}
    if (key !== MESSAGE_SECRET) return
    if (height) {
      setHeight(height)
      onSized?.()
    }
    if (link) page.go(link)
  }
  if (!html) return <View />
  return (
    <View style={[autoHeight && { width, height }, style]}>
      {source && (
        <WebView
          source={source}
          style={styles.clear}
          scrollEnabled={false}
          mixedContentMode="always"
          onMessage={({ nativeEvent }) => handleMessage(nativeEvent.data)}
          {...webViewProps}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } })
