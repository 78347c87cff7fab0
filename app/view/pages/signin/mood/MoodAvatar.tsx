import { StyleSheet } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { signPicture } from '../signPicture'

export const AVATAR_WIDTH = 75

/** The user's picture in a frame. */
export const MoodAvatar = ({ image }: { image?: string }) => (
  <ScaleImage image={signPicture('moodFrame', 170)} width={85} style={styles.frame}>
    <RoundImage image={image} width={AVATAR_WIDTH} />
  </ScaleImage>
)

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 22,
    backgroundColor: '#fff',
  },
})
