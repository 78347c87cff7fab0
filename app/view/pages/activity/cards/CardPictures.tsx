import { List } from 'immutable'
import { ScrollView, StyleSheet } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import { common } from '@/core/style/common'

interface CardPicturesProps {
  images?: List<string>
  /** Width and height of a picture if there are several. */
  side: number
}

export function CardPictures({ images = List(), side }: CardPicturesProps) {
  const first = images.first()
  if (images.size > 1) {
    return (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {images.map((image, index) => (
          <PreviewImage key={index} {...{ image, index }} totalImages={images} width={side} scale={1} />
        ))}
      </ScrollView>
    )
  }
  return first ? <PreviewImage image={first} width={common.size.width - 26} style={styles.single} /> : null
}

const styles = StyleSheet.create({ strip: { gap: 8, paddingHorizontal: 13 }, single: { marginHorizontal: 13 } })
