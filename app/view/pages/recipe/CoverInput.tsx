import { ImageInput } from '@/components/ui/ImageInput'

const COVER_HEIGHT_RATIO = 53 / 69

interface CoverInputProps {
  image: string
  width: number
  /** Called with the URL of the cropped picture, which is shown in lists. */
  onChange(url: string): void
  /** Called with the URL of the whole picture, which is shown on the recipe's page. */
  onOriginChange(url: string): void
}

export const CoverInput = (props: CoverInputProps) => (
  <ImageInput
    {...props}
    crop
    cropScale={COVER_HEIGHT_RATIO}
    scale={COVER_HEIGHT_RATIO}
    coverTitle={'+食谱封面\n框选图片用于官方推荐，\n不会影响到您的食谱封面'}
  />
)
