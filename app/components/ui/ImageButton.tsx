import type { ImageProps } from 'expo-image'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'

interface ImageButtonProps {
  source: ImageProps['source']
  /** Image shown while the button is pressed. By default, `source` is tinted orange instead. */
  activeSource?: ImageProps['source']
  label: string
  /** Props for the image. They must set its size in their `style`. */
  imageProps?: ImageProps
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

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
