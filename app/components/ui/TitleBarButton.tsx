import type { ImageProps } from 'expo-image'
import { useRef } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { Badge } from '@/core/style/Badge'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface TitleBarButtonProps {
  image?: ImageProps['source']
  /** Text of the button, below the image if `image` is set. */
  title?: string
  /** Label for screen readers. Defaults to `title`. */
  label?: string
  /** Number in the badge. */
  badage?: number
  onPress?: () => void
  buttonContainer?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** Time in ms during which another press counts as a double tap and is ignored. */
const DOUBLE_TAP_MS = 500

export function TitleBarButton(props: TitleBarButtonProps) {
  const { image, title, label = title, badage, onPress, buttonContainer, imageStyle, titleStyle } = props
  const lastPress = useRef(Number.NEGATIVE_INFINITY)
  const press = () => {
    if (performance.now() - lastPress.current < DOUBLE_TAP_MS) return
    lastPress.current = performance.now()
    onPress?.()
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      style={[styles.button, buttonContainer]}
      onPress={press}
    >
      {image ? <SignedImage source={image} style={[styles.icon, imageStyle]} contentFit="contain" /> : null}
      {title ? <Text style={[styles.title, titleStyle]}>{title}</Text> : null}
      <Badge number={badage} style={styles.badge} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: { height: 56, paddingHorizontal: 15, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 27, height: 27 },
  title: { fontSize: 14, color: common.color.themeColor },
  badge: { top: 6, left: 'auto', right: 0 },
})
