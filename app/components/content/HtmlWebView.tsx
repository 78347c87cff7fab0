import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { TagStyle } from '@/core/style/common'
import { Text } from '@/core/style/Text'

export interface HtmlWebViewProps {
  html?: string
  width?: number
  /** As high as its content. */
  autoHeight?: boolean
  replaceTagStyle?: readonly TagStyle[]
  style?: StyleProp<ViewStyle>
}

/** Stand-in until HTML is drawn: shows the text alone. */
export const HtmlWebView = ({ html, width, style }: HtmlWebViewProps) => (
  <View style={[{ width }, style]}>
    <Text>{html?.replace(/<[^>]*>/g, '')}</Text>
  </View>
)
