import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'

export const ExpertPicture = () => (
  <View style={styles.ring}>
    <ScaleImage image={getCheckInPictureUrl('expert', 120)} width={40} style={styles.picture} />
  </View>
)

const styles = StyleSheet.create({
  ring: {
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 2,
    borderColor: common.color.blueColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { backgroundColor: 'transparent' },
})
