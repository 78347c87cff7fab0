import { ImageInput } from '@/components/ui/ImageInput'

const SCALE = 53 / 69

interface CoverInputProps {
  image: string
  width: number
  /** Gets the address of the framed part, which cards show. */
  onChange(url: string): void
  /** Gets the address of the whole picture. */
  onOriginChange(url: string): void
}

/** Takes the cover of a recipe. */
export const CoverInput = (props: CoverInputProps) => (
  <ImageInput
    {...props}
    crop
    cropScale={SCALE}
    scale={SCALE}
    coverTitle={'+食谱封面\n框选图片用于官方推荐，\n不会影响到您的食谱封面'}
  />
)
