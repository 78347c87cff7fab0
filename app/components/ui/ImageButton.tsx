import type { ImageProps } from 'expo-image'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'

interface ImageButtonProps {
  source: ImageProps['source']
  /** Image shown while the button is pressed. Without it, `source` is tinted orange. */
  activeSource?: ImageProps['source']
  /** Label for screen readers. */
  label: string
  /** Props for the image. Its size must be set in `style`. */
  imageProps?: ImageProps
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

/** A button that consists of an image only. */
export const ImageButton = ({ source, activeSource, label, imageProps, onPress, style }: ImageButtonProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={style}>
    {({ pressed }) => (
      <SignedImage
        {...imageProps}
        source={(pressed && activeSource) || source}
        tintColor={pressed && !activeSource ? colors.orangeA : undefined}
      />
    )}
  </Pressable>
)
