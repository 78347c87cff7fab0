import type { List } from 'immutable'
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import type { Size } from '@/core/image/imageUrl'
import { ScaleImage } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'

/** An immutable record whose picture lies in `image`, or else in `data`. */
interface PictureRecord {
  get(member: string): unknown
}

interface PreviewImageProps {
  image: string
  width?: number
  scale?: number
  maxSize?: Size
  watermark?: boolean
  /** In a browser "eager" also loads what is out of view. */
  loading?: 'eager' | 'lazy'
  /** All pictures that the preview leafs through; this one alone when absent. */
  totalImages?: List<string> | List<PictureRecord>
  /** This picture's index among them. */
  index?: number
  style?: StyleProp<ViewStyle>
}

const urlOf = (entry: string | PictureRecord) =>
  typeof entry === 'string' ? entry : String(entry.get('image') || entry.get('data'))

/** What places the box must not move the picture inside it once more. */
const PLACING = /^(margin|padding|position|top|right|bottom|left)/

/** A picture that fills the screen when it is tapped. */
export function PreviewImage({ totalImages, index = 0, style, watermark = true, ...picture }: PreviewImageProps) {
  const preview = () => {
    const urls = totalImages ? [...totalImages].map(urlOf) : [picture.image]
    dialog.previewImage(
      urls.map((url) => ({ url })),
      totalImages ? index : 0,
    )
  }
  const shape = Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => !PLACING.test(name))
  return (
    <TouchableOpacity accessibilityLabel="查看大图" style={style} onPress={preview}>
      <ScaleImage {...picture} watermark={watermark} style={Object.fromEntries(shape)} />
    </TouchableOpacity>
  )
}
