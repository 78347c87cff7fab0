import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

/** Points at the publish button in the navigation bar; `left` and `top` are where it begins. Taps go through it. */
export const TipBubble = ({ left = 7, top = common.topBarHeight + 34 }: { left?: number; top?: number }) => (
  <View style={[styles.bubble, { left, top }]}>
    <View style={styles.pointer} />
    <View style={styles.box}>
      <Text style={styles.text}>点此发布内容</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  bubble: { position: 'absolute', width: 112, height: 49, pointerEvents: 'none' },
  /** A triangle that points up: the lower border between two that are not seen. */
  pointer: {
    marginLeft: 14,
    width: 0,
    borderBottomWidth: 9,
    borderBottomColor: colors.orangeA,
    borderLeftWidth: 7.5,
    borderRightWidth: 7.5,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: colors.orangeA },
  text: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
})
