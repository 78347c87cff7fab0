import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useFirstView } from '@/components/ui/FirstView'
import { useKeptState } from '@/core/framework/kept'
import { parseHTML, replaceATagStyle, replaceTagStyle } from '@/core/image/html'
import { page } from '@/core/page/page'
import type { TagStyle } from '@/core/style/common'
import { readJson } from '@/core/util/readJson'
import { identity } from '@/platform/identity'
import { WebView, type WebViewProps } from '@/platform/webView'
import { cleanHtml } from './cleanHtml'

export interface HtmlWebViewProps extends Partial<WebViewProps> {
  html?: string
  width: number
  /** As high as its content; else as large as `style` says. */
  autoHeight?: boolean
  replaceTagStyle?: readonly TagStyle[]
  /** Small pictures stay small; else all fill the width. */
  keepsPictureSize?: boolean
  /** It has the height of its content. Who hears of it lets what stands below wait for that. */
  onSized?(): void
  style?: StyleProp<ViewStyle>
}

/** The height of a text that has not been measured yet: a browser measures nothing without any. */
const UNKNOWN = 1

/** On a phone the players inside a document can send messages, too. They can't read what stands in it. */
const KEY = identity.createId()

/** What the document tells its view. */
interface Report {
  key?: string
  height?: number
  link?: string
}

/** Nothing compiles it, so it is written for old phones, whose web views are not always renewed. */
const SCRIPT = `
  const report = (fact) => ReactNativeWebView.postMessage(JSON.stringify(Object.assign(fact, { key: '${KEY}' })))
  const root = document.documentElement
  const measure = () => report({ height: root.offsetHeight })
  // A browser's observer sleeps while the document is out of view.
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

const toDocument = (content: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1.0,maximum-scale=1.0,minimum-scale=1.0,user-scalable=no">
<style>
  html { padding-bottom: 20px; }
  body {
    margin: 0;
    font-family: sans-serif;
    overflow-wrap: break-word;
    -webkit-user-select: none;
    -webkit-touch-callout: none;
  }
  p { margin: 0; }
  img { height: auto !important; }
  iframe, video { max-width: 100%; }
</style>
<body>${content}<script>${SCRIPT}</script></body>`

async function prepare(html: string, width: number, tagStyles?: readonly TagStyle[], keepsPictureSize?: boolean) {
  let content = parseHTML(html, width, keepsPictureSize)
  for (const { tag, style } of tagStyles ?? []) content = replaceTagStyle(content, tag, style)
  if (tagStyles) content = replaceATagStyle(content)
  return { html: toDocument(await cleanHtml(content)) }
}

/** Shows HTML from the service or from people, as high as it is. Its links open as screens. */
export function HtmlWebView(props: HtmlWebViewProps) {
  const { html = '', width, autoHeight = true, onSized, style, ...others } = props
  const { replaceTagStyle: tagStyles, keepsPictureSize, ...webViewProps } = others
  const [source, setSource] = useState<WebViewProps['source']>()
  // What stands below the text stays there when that is scrolled into view once more.
  const [height, setHeight] = useKeptState(`HtmlWebView ${width} ${html}`, UNKNOWN)

  useFirstView(!html || !autoHeight || height > UNKNOWN || Boolean(onSized))

  // Kept, since pictures are signed anew each time: a redraw would load the whole document again.
  useEffect(() => {
    if (!html) return
    let isCurrent = true
    prepare(html, width, tagStyles, keepsPictureSize).then((document) => {
      if (isCurrent) setSource(document)
    })
    return () => {
      isCurrent = false
    }
  }, [html, width, tagStyles, keepsPictureSize])

  const receive = (message: string) => {
    const { key, height, link } = readJson<Report>(message) ?? {}
    if (key !== KEY) return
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
          onMessage={({ nativeEvent }) => receive(nativeEvent.data)}
          {...webViewProps}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } })
