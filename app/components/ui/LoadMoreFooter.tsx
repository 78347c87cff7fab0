import { ActivityIndicator, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface LoadMoreFooterProps {
  hasMore?: boolean
  /** Set to false to show an "end of list" picture when all rows are loaded. */
  endHidden?: boolean
  /** Style of the box around the spinner or the retry button. */
  style?: StyleProp<ViewStyle>
  /** Set this if the last request failed: it replaces the spinner with a retry button. */
  onRetry?: () => unknown
}

/** The footer of a list: a spinner while there are more rows to load, then nothing or an "end of list" picture. */
export function LoadMoreFooter({ hasMore, endHidden = true, style, onRetry }: LoadMoreFooterProps) {
  const [retry, isRetrying] = useOneAtATime(() => onRetry?.())
  if (hasMore && onRetry && !isRetrying) {
    return (
      <TouchableOpacity style={[styles.more, style]} onPress={retry}>
        <Text style={styles.retry}>加载失败，点击重试</Text>
      </TouchableOpacity>
    )
  }
  if (hasMore) {
    return (
      <View style={[styles.more, style]}>
        <ActivityIndicator size="small" color={common.color.grayTabbarColor} />
      </View>
    )
  }
  if (endHidden) return null
  return (
    <View style={styles.end}>
      <ScaleImage image={pictures.loadEndIcon} style={styles.endPicture} />
      <Text style={styles.endText}>我们也是有底线的人</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  more: { width: rpx(750), height: rpx(88), alignItems: 'center', justifyContent: 'center' },
  retry: { fontSize: rpx(26), color: '#999' },
  end: { height: rpx(172) },
  endPicture: { position: 'absolute', left: rpx(60), top: rpx(60), width: rpx(630), height: rpx(112) },
  endText: {
    position: 'absolute',
    top: rpx(50),
    width: '100%',
    textAlign: 'center',
    fontSize: rpx(26),
    lineHeight: rpx(37),
    color: '#BDBDBD',
  },
})
