import type { StyleProp, ViewStyle } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import type { HtmlNode } from '@/components/content/parseHtml'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { HtmlView } from './HtmlView'

interface HtmlContentViewProps {
  value?: string
  imageWidth?: number
  style?: StyleProp<ViewStyle>
}

const textStyle = { fontSize: 14, lineHeight: 20, color: colors.blackA }
const stylesheet = { p: textStyle, text: textStyle }

/** Renders HTML that a user has written. Tapping a picture opens it in full size. */
export function HtmlContentView({ imageWidth = common.size.width - 30, ...view }: HtmlContentViewProps) {
  const renderPicture = ({ name, attribs }: HtmlNode) =>
    name === 'img' && attribs?.src ? (
      <PreviewImage image={attribs.src} width={imageWidth} watermark={false} style={{ marginTop: 10 }} />
    ) : undefined
  return <HtmlView {...view} stylesheet={stylesheet} renderNode={renderPicture} />
}
