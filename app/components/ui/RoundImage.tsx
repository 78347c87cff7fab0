import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'

/** A round picture, such as an avatar. A grey disc stands for one that is missing. */
export const RoundImage = ({ image = '', scale = 1, style, ...props }: ScaleImageProps) => (
  <ScaleImage image={image} scale={scale} style={[{ borderRadius: (props.width ?? 0) / 2 }, style]} {...props} />
)
