import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { rpx } from '@/core/style/rpx'

/** What a screen shows until its first data has come. */
export const LoadingView = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.area, style]}>
    <ActivityIndicator color="#d8d8d8" />
  </View>
)

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: rpx(750), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
})
