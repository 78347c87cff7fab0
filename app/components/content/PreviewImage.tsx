import type { List } from 'immutable'
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import type { Size } from '@/core/image/imageUrl'
import { ScaleImage } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'

/** An Immutable.js record with the URL of a picture in `image` or `data`. */
interface PictureRecord {
  get(member: string): unknown
}

interface PreviewImageProps {
  image: string
  width?: number
  scale?: number
  maxSize?: Size
  watermark?: boolean
  /** Only for browsers: "eager" loads the picture even if it's out of view. */
  loading?: 'eager' | 'lazy'
  /** All pictures that the user can swipe through in the preview. Defaults to only this picture. */
  totalImages?: List<string> | List<PictureRecord>
  /** Index of this picture in `totalImages`. */
  index?: number
  style?: StyleProp<ViewStyle>
}

const getPictureUrl = (entry: string | PictureRecord) =>
  typeof entry === 'string' ? entry : String(entry.get('image') || entry.get('data'))

/** Style properties that position the pressable box. The picture inside must not get them, or it would move twice. */
const POSITION_PROPERTY_PATTERN = /^(margin|padding|position|top|right|bottom|left)/

/** A picture that opens in a full-screen preview when pressed. */
export function PreviewImage({ totalImages, index = 0, style, watermark = true, ...picture }: PreviewImageProps) {
  const preview = () => {
    const urls = totalImages ? [...totalImages].map(getPictureUrl) : [picture.image]
    dialog.previewImage(
      urls.map((url) => ({ url })),
      totalImages ? index : 0,
    )
  }
  const pictureStyles = Object.entries(StyleSheet.flatten(style) ?? {}).filter(
    ([name]) => !POSITION_PROPERTY_PATTERN.test(name),
  )
  return (
    <TouchableOpacity accessibilityLabel="查看大图" style={style} onPress={preview}>
      <ScaleImage {...picture} watermark={watermark} style={Object.fromEntries(pictureStyles)} />
    </TouchableOpacity>
  )
}
