import { HtmlWebView } from '@/components/content/HtmlWebView'
import { rpx } from '@/core/style/rpx'

interface FaqAnswerHtmlProps {
  html: string
  /** Of the text and of its pictures. */
  maxWidth: number
}

const text =
  `color: #313131; text-indent: 0; margin: 0; font-size: ${rpx(32)}px; line-height: ${rpx(45)}px; ` +
  `letter-spacing: ${rpx(1)}px;`

const looks = [
  // Many answers are plain text, so the element around them is styled as their paragraphs are.
  { tag: 'div', style: text },
  { tag: 'p', style: text },
  { tag: 'img', style: `margin: ${rpx(10)}px 0;` },
]

/** A teacher's answer. */
export const FaqAnswerHtml = ({ html, maxWidth }: FaqAnswerHtmlProps) => (
  <HtmlWebView html={`<div>${html}</div>`} width={maxWidth} replaceTagStyle={looks} keepsPictureSize />
)
