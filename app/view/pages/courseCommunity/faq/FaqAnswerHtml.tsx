import { HtmlWebView } from '@/components/content/HtmlWebView'
import { rpx } from '@/core/style/rpx'

interface FaqAnswerHtmlProps {
  html: string
  /** Of the text and of its pictures. */
  maxWidth: number
}

/** Many answers are plain text, so the element around them is styled as their paragraphs are. */
const looks = ['div', 'p'].map((tag) => ({
  tag,
  style:
    `color: #313131; text-indent: 0; margin: 0; font-size: ${rpx(32)}px; line-height: ${rpx(45)}px; ` +
    `letter-spacing: ${rpx(1)}px;`,
}))

/** A teacher's answer. */
export const FaqAnswerHtml = ({ html, maxWidth }: FaqAnswerHtmlProps) => (
  <HtmlWebView html={`<div>${html}</div>`} width={maxWidth} replaceTagStyle={looks} />
)
