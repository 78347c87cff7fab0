import { HtmlWebView } from '@/components/content/HtmlWebView'
import { rpx } from '@/core/style/rpx'

interface FaqAnswerHtmlProps {
  html: string
  maxWidth: number
}

const textCss =
  `color: #313131; text-indent: 0; margin: 0; font-size: ${rpx(32)}px; line-height: ${rpx(45)}px; ` +
  `letter-spacing: ${rpx(1)}px;`

const tagStyles = [
  // Many answers are plain text without paragraphs, so the surrounding <div> gets the same style as a <p>.
  { tag: 'div', style: textCss },
  { tag: 'p', style: textCss },
  { tag: 'img', style: `margin: ${rpx(10)}px 0;` },
]

/** Renders a teacher's answer, which can be HTML or plain text. */
export const FaqAnswerHtml = ({ html, maxWidth }: FaqAnswerHtmlProps) => (
  <HtmlWebView html={`<div>${html}</div>`} width={maxWidth} replaceTagStyle={tagStyles} keepsPictureSize />
)
