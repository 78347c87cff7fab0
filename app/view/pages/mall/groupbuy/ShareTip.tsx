import { StyleSheet, View } from 'react-native'
import { DimOverlay } from '@/components/ui/DimOverlay'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { getGuidePictureUrl } from './getGuidePictureUrl'

/** An overlay that points at the share button and asks the user to invite more members to the group buy. */
export const ShareTip = ({ onPress, _viewNode }: OverlayProps & { onPress(): void }) => (
  <DimOverlay onPress={onPress} _viewNode={_viewNode}>
    <View style={styles.copy}>
      <SignedImage source={images.navigation.share} style={styles.icon} />
    </View>
    <ScaleImage image={getGuidePictureUrl('shareTip', 1526, 1526)} width={common.size.width} style={styles.picture} />
  </DimOverlay>
)

const styles = StyleSheet.create({
  picture: { marginTop: 50, backgroundColor: 'transparent' },
  copy: {
    position: 'absolute',
    top: common.topBarHeight + 4,
    right: 10,
    padding: 5,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  icon: { width: 27, height: 27 },
})
