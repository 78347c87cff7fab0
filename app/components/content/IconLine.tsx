import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { Text } from '@/core/style/Text'

interface IconLineProps {
  icon: number
  size: number
  /** Of the text. */
  style?: StyleProp<TextStyle>
  children?: ReactNode
}

/** Up to two lines of text that flow around an icon at their start. */
export const IconLine = ({ icon, size, style, children }: IconLineProps) => (
  <View>
    <SignedImage source={icon} style={[styles.icon, { width: size, height: size }]} />
    <Text numberOfLines={2} style={style}>
      {ICON_SPACE}
      {children}
    </Text>
  </View>
)

const ICON_SPACE = ' '.repeat(7)

const styles = StyleSheet.create({ icon: { position: 'absolute', left: 0, top: 0 } })
