import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { Text } from '@/core/style/Text'

interface IconLineProps {
  icon: number
  iconSize: number
  lineHeight: number
  numberOfLines?: number
  /** Of the text. */
  style?: StyleProp<TextStyle>
  children?: ReactNode
}

/** A few lines of text, the first of which begins with an icon. */
export const IconLine = ({ icon, iconSize, lineHeight, numberOfLines = 2, style, children }: IconLineProps) => (
  <View>
    <SignedImage source={icon} contentFit="contain" style={[styles.icon, { width: iconSize, height: lineHeight }]} />
    <Text numberOfLines={numberOfLines} style={[{ lineHeight }, style]}>
      <Text style={[styles.space, { fontSize: iconSize * SPACE_SIZE }]}>{ICON_SPACE}</Text>
      {children}
    </Text>
  </View>
)

/** Plain spaces at the start of a single line would be left out in a browser. */
const ICON_SPACE = '\u00a0'.repeat(7)
/** Lines below each other begin at the same edge, whatever their font: the space follows the icon. */
const SPACE_SIZE = 2 / 3

const styles = StyleSheet.create({
  icon: { position: 'absolute', left: 0, top: 0 },
  space: { fontWeight: 'normal' },
})
