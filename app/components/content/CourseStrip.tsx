import type { List } from 'immutable'
import { useMemo } from 'react'
import { FlatList, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { COURSE_CARD_WIDTH, CourseCard, type CourseCardData } from './CourseCard'

interface CourseStripProps {
  itemsData: List<Immutable<CourseCardData>>
  /** Maximum number of courses to show; 0 shows all. */
  maxCount?: number
  /** Called with the link of a course after the course has been opened. */
  onPress?(link: string): void
  /** Called when the "more" tile after the last course is pressed. Without this callback there is no tile. */
  onPressMore?(): void
  /** Called when the user has scrolled near the end, to load more courses. */
  onBottom?(): void
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

export function CourseStrip(props: CourseStripProps) {
  const { itemsData, maxCount = 10, onPress, onPressMore, onBottom, style, contentContainerStyle } = props
  const courses = useMemo(() => itemsData.take(maxCount || itemsData.size).toArray(), [itemsData, maxCount])
  return (
    <FlatList
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      initialNumToRender={3}
      style={[styles.strip, style]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      data={courses}
      keyExtractor={(course) => String(course.get('key'))}
      getItemLayout={(_, index) => ({ index, length: CELL_WIDTH, offset: index * CELL_WIDTH })}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <CourseCard course={item} image={item.get('image') || item.get('coverImage')} onPress={onPress} />
        </View>
      )}
      ListFooterComponent={onPressMore && <MoreTile onPress={onPressMore} />}
      onEndReached={onBottom}
    />
  )
}

const MoreTile = ({ onPress }: { onPress(): void }) => (
  <Pressable style={styles.more} onPress={onPress}>
    <ScaleImage image={pictures.finger} width={rpx(60)} scale={1} />
    <Text style={styles.moreText}>点击查看更多</Text>
  </Pressable>
)

const CARD_MARGIN = rpx(11)
const CELL_WIDTH = COURSE_CARD_WIDTH + 2 * CARD_MARGIN

const styles = StyleSheet.create({
  strip: { marginTop: rpx(24) },
  /** Aligns the first card with the section's title, which has a margin of rpx(30). */
  content: { paddingHorizontal: rpx(30) - CARD_MARGIN },
  cell: { marginHorizontal: CARD_MARGIN },
  more: {
    width: rpx(200),
    height: COURSE_CARD_WIDTH * (450 / 328),
    marginHorizontal: CARD_MARGIN,
    borderRadius: rpx(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F5F7F9',
  },
  moreText: { marginTop: rpx(16), fontSize: rpx(24), color: '#999' },
})
