import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { Text } from '@/core/style/Text'

interface TextWithIconProps {
  icon: number
  iconSize: number
  lineHeight: number
  numberOfLines?: number
  /** Style of the text, not of the view around it. */
  style?: StyleProp<TextStyle>
  children?: ReactNode
}

/** Text with an icon at the start of its first line. */
export const TextWithIcon = ({ icon, iconSize, lineHeight, numberOfLines = 2, style, children }: TextWithIconProps) => (
  <View>
    <SignedImage source={icon} contentFit="contain" style={[styles.icon, { width: iconSize, height: lineHeight }]} />
    <Text numberOfLines={numberOfLines} style={[{ lineHeight }, style]}>
      <Text style={[styles.space, { fontSize: iconSize * INDENT_FONT_SIZE_RATIO }]}>{INDENT_SPACES}</Text>
      {children}
    </Text>
  </View>
)

/** Non-breaking spaces that make room for the icon in the first line. Browsers would drop normal spaces there. */
const INDENT_SPACES = '\u00a0'.repeat(7)
/**
 * Font size of `INDENT_SPACES`, as a fraction of the icon's size. It doesn't depend on the font size of the text, so
 * that a question and the answer below it, which has a smaller font, are indented by the same width.
 */
const INDENT_FONT_SIZE_RATIO = 2 / 3

const styles = StyleSheet.create({
  icon: { position: 'absolute', left: 0, top: 0 },
  space: { fontWeight: 'normal' },
})
