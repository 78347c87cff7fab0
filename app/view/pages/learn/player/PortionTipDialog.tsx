import { Pressable, StyleSheet, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

/** Warns that other amounts may need a different baking time or temperature. A tap outside doesn't close the dialog. */
export const PortionTipDialog = ({ _viewNode }: OverlayProps) => (
  <View style={styles.layer}>
    <View style={styles.card}>
      <Text style={styles.text}>
        份量更改后，部分做法可能有所不同（如烘烤温度、时间等），需要根据实际情况调整，否则可能导致失败！
      </Text>
      <Pressable style={styles.button} onPress={() => overlays.hideView(_viewNode)}>
        <Text style={styles.title}>明白啦！</Text>
      </Pressable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  card: {
    width: rpx(590),
    paddingVertical: rpx(60),
    alignItems: 'center',
    borderRadius: rpx(20),
    backgroundColor: '#fff',
  },
  text: { marginHorizontal: rpx(60), fontSize: rpx(30), lineHeight: rpx(48), color: colors.black31 },
  button: {
    width: rpx(430),
    height: rpx(80),
    marginTop: rpx(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: rpx(2),
    borderColor: colors.accent,
    borderRadius: rpx(40),
  },
  title: { fontSize: rpx(30), color: colors.accent },
})
