import { ActivityIndicator, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface LoadMoreFooterProps {
  hasMore?: boolean
  /** False shows a picture where the list ends. */
  endHidden?: boolean
  /** The style of the spinner's box. */
  style?: StyleProp<ViewStyle>
  /** Given after a load that failed: the spinner makes way for a line that tries again. */
  onRetry?: () => unknown
}

/** What stands under the last row: a spinner while more may come, then nothing or the end picture. */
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
