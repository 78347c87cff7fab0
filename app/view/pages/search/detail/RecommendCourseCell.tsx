import { Pressable, StyleSheet, View } from 'react-native'
import type { CourseEntry } from '@/components/content/CourseCard'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'

interface RecommendCourseCellProps {
  data: Immutable<CourseEntry>
  /** Called after the course has been opened. */
  onPress?(link: string): void
  /** The user wants to see the course here no more. */
  onHide?(key: string | number): void
}

/** A course among recipes. */
export function RecommendCourseCell({ data, onPress, onHide }: RecommendCourseCellProps) {
  const buyNum = data.get('buyNum') ?? ''
  const open = () => {
    page.go(data.get('link'))
    onPress?.(data.get('link'))
  }
  return (
    <Pressable style={styles.row} onPress={open}>
      <ScaleImage image={data.get('image')} width={rpx(260)} scale={200 / 260} style={styles.cover}>
        <Text style={styles.tag}>课程</Text>
      </ScaleImage>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {data.get('title')}
        </Text>
        <Text numberOfLines={1} style={styles.details}>
          {Number(buyNum) >= 1000 ? '1000+' : buyNum}人学过
        </Text>
        <View style={styles.bottom}>
          <Text style={styles.details}>视频学习更简单</Text>
          <Pressable style={styles.hide} hitSlop={10} onPress={() => onHide?.(data.get('key'))}>
            <Text style={styles.hideText}>不再显示</Text>
          </Pressable>
        </View>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(24), padding: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(8) },
  tag: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: rpx(12),
    borderBottomRightRadius: rpx(8),
    fontSize: rpx(22),
    lineHeight: rpx(36),
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: colors.orangeA,
  },
  texts: { flex: 1, height: rpx(200), justifyContent: 'space-between' },
  title: { fontSize: rpx(34), lineHeight: rpx(50), fontWeight: 'bold', color: colors.black31 },
  details: { fontSize: rpx(26), lineHeight: rpx(36), color: '#999' },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  hide: { paddingHorizontal: rpx(16), borderRadius: rpx(20), backgroundColor: colors.grayA },
  hideText: { fontSize: rpx(22), lineHeight: rpx(40), color: '#999' },
})
