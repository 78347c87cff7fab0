import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export interface TextButtonProps {
  title: string
  /** Whether what the button offers is done, such as following. */
  highlight?: boolean
  /** Shown in place of the title while pressed or done. */
  highlightTitle?: string
  type?: 'border' | 'solid'
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** The small round-ended button for following, collecting and the like. */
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
