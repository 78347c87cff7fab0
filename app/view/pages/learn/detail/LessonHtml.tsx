import { StyleSheet } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'

/** What the school has written about a course. */
export const LessonHtml = ({ html }: { html?: string }) => (
  <HtmlWebView html={html} width={rpx(688)} replaceTagStyle={common.webViewReplaceTagStyle} style={styles.text} />
)

const styles = StyleSheet.create({ text: { marginTop: rpx(24), marginLeft: rpx(31) } })
