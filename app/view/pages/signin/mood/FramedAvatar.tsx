import { StyleSheet } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'

export const AVATAR_WIDTH = 75

export const FramedAvatar = ({ image }: { image?: string }) => (
  <ScaleImage image={getCheckInPictureUrl('moodFrame', 170)} width={85} style={styles.frame}>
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
