import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'

interface VideoCoverProps {
  image?: string
  width: number
  /** Height divided by width. */
  scale: number
}

export const VideoCover = ({ image, width, scale }: VideoCoverProps) => (
  <ScaleImage image={image} width={width} scale={scale} style={styles.cover}>
    <View style={styles.middle}>
      <SignedImage source={images.video.play} style={styles.play} />
    </View>
  </ScaleImage>
)

/** Shows how often a video has been played. */
export const VisitCount = ({ count }: { count?: number }) => (
  <View style={styles.visits}>
    <SignedImage source={images.new.visit} style={styles.eye} />
    <Text style={styles.count}>{count}</Text>
  </View>
)

const styles = StyleSheet.create({
  cover: { borderRadius: 6 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 50, height: 50 },
  visits: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  eye: { width: 20, height: 20, tintColor: '#999' },
  count: { fontSize: 12, color: '#999' },
})
