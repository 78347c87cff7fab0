import { StyleSheet } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'

interface LessonHtmlProps {
  html?: string
  /** Called when the HTML has loaded and its height is known. */
  onSized(): void
}

export const LessonHtml = ({ html, onSized }: LessonHtmlProps) => (
  <HtmlWebView
    html={html}
    width={rpx(688)}
    replaceTagStyle={common.webViewReplaceTagStyle}
    onSized={onSized}
    style={styles.text}
  />
)

const styles = StyleSheet.create({ text: { marginTop: rpx(24), marginLeft: rpx(31) } })
