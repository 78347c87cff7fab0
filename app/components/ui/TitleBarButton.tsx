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
  /** Stands below the picture, or alone. */
  title?: string
  /** Names a picture without a title. */
  label?: string
  badage?: number
  onPress?: () => void
  /** The style of the button's box. */
  buttonContainer?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** A second press within this time is taken for a part of the first. */
const PRESS_INTERVAL = 500

/** A header button for what must not run twice. */
export function TitleBarButton(props: TitleBarButtonProps) {
  const { image, title, label = title, badage, onPress, buttonContainer, imageStyle, titleStyle } = props
  const lastPress = useRef(0)
  const press = () => {
    if (Date.now() - lastPress.current < PRESS_INTERVAL) return
    lastPress.current = Date.now()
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
