import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'

/** Shows a gray circle if there is no image. */
export const RoundImage = ({ image = '', scale = 1, style, ...props }: ScaleImageProps) => (
  <ScaleImage image={image} scale={scale} style={[{ borderRadius: (props.width ?? 0) / 2 }, style]} {...props} />
)
