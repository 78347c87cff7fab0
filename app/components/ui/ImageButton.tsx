import type { ImageProps } from 'expo-image'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'

interface ImageButtonProps {
  source: ImageProps['source']
  /** Shown while pressed; without it the picture changes its colour. */
  activeSource?: ImageProps['source']
  /** Names the picture for screen readers. */
  label: string
  /** Its `style` gives the picture its size. */
  imageProps?: ImageProps
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

/** A picture to tap. */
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
