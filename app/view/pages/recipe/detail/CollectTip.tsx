import { StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

/** A bubble below the collect button. It lets touches through. */
export const CollectTip = () => (
  <View style={styles.tip} pointerEvents="none">
    <SignedImage source={pictures.collectTip} style={StyleSheet.absoluteFill} />
    <Text style={styles.text}>收藏后便于回看</Text>
  </View>
)

const styles = StyleSheet.create({
  tip: {
    position: 'absolute',
    top: common.topBarHeight + 34,
    right: 20,
    width: 129,
    height: 49,
    paddingTop: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
})
