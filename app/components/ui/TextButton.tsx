import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export interface TextButtonProps {
  title: string
  /** Whether the action is done, e.g. the user already follows the author. The button is gray then. */
  highlight?: boolean
  /** Title while the button is pressed or `highlight` is true. */
  highlightTitle?: string
  type?: 'border' | 'solid'
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** A small pill-shaped button that can be on or off, e.g. to follow an author. */
export function TextButton(props: TextButtonProps) {
  const { title, highlight, highlightTitle = title, type = 'border', onPress, style, titleStyle } = props
  const isSolid = type === 'solid'
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isSolid && styles.solid,
        highlight && styles.done,
        style,
        pressed && styles.pressed,
      ]}
    >
      {({ pressed }) => (
        <Text
          numberOfLines={1}
          style={[
            styles.title,
            isSolid && styles.white,
            highlight && styles.doneTitle,
            titleStyle,
            pressed && styles.white,
          ]}
        >
          {highlight || pressed ? highlightTitle : title}
        </Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: rpx(140),
    height: rpx(60),
    borderRadius: rpx(30),
    borderWidth: 1 / common.pixelRatio,
    borderColor: colors.accent,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  solid: { backgroundColor: colors.accent },
  done: { backgroundColor: '#F5F7F9', borderColor: 'transparent' },
  pressed: { backgroundColor: colors.orangeA, borderColor: 'transparent' },
  title: { fontSize: rpx(26), textAlign: 'center', color: colors.accent },
  doneTitle: { color: '#999' },
  white: { color: '#fff' },
})
