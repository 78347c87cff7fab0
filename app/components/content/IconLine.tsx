import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { Text } from '@/core/style/Text'

interface IconLineProps {
  icon: number
  iconSize: number
  lineHeight: number
  /** Of the text. */
  style?: StyleProp<TextStyle>
  children?: ReactNode
}

/** Up to two lines of text, the first of which begins with an icon. */
export const IconLine = ({ icon, iconSize, lineHeight, style, children }: IconLineProps) => (
  <View>
    <SignedImage source={icon} contentFit="contain" style={[styles.icon, { width: iconSize, height: lineHeight }]} />
    <Text numberOfLines={2} style={[{ lineHeight }, style]}>
      {ICON_SPACE}
      {children}
    </Text>
  </View>
)

const ICON_SPACE = ' '.repeat(7)

const styles = StyleSheet.create({ icon: { position: 'absolute', left: 0, top: 0 } })
