import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'

/** A round picture, such as an avatar. */
export const RoundImage = ({ scale = 1, style, ...props }: ScaleImageProps) => (
  <ScaleImage scale={scale} style={[{ borderRadius: (props.width ?? 0) / 2 }, style]} {...props} />
)
