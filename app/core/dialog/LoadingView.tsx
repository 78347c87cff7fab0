import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface LoadingViewProps {
  style?: StyleProp<ViewStyle>
  text?: string
}

export const LoadingView = ({ style, text }: LoadingViewProps) => (
  <View style={[styles.area, style]}>
    <ActivityIndicator color="#d8d8d8" />
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </View>
)

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: rpx(750), alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  text: { marginTop: rpx(30), fontSize: rpx(28), color: '#999' },
})
