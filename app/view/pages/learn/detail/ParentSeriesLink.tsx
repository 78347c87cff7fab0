/*
 * Shows a link from a course to a series that includes it, with a hint that buying courses
 * together is cheaper. Without such a series it renders nothing.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { getCourseLink } from '@/components/content/getCourseLink'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Course } from '@/view/shared/lessonModel'

export function ParentSeriesLink({ course }: { course: Course }) {
  // If the course belongs to several series, only the first is offered. A missing list and an
  // empty one both give undefined, so the next line covers both.
  const series = course.get('includedCourses')?.first()
  if (!series) return null
  return (
    <Pressable
      style={styles.block}
      onPress={() => page.go(getCourseLink({ educationCourseId: series.get('educationCourseId') }))}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          该课程入选<Text style={styles.series}>【{series.get('title')}】</Text>
        </Text>
        <Text style={styles.hint}>多节课程一起购买更优惠</Text>
      </View>
      <Text style={styles.pill}>点击查看</Text>
    </Pressable>
  )
}

/**
 * The thick bottom border in the page's background colour acts as the gap to the next block, so
 * the gap disappears together with the link. `overflow` is needed on `pill` because iOS otherwise
 * doesn't clip a text's background to its rounded corners.
 */
const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: rpx(30),
    borderBottomWidth: rpx(20),
    borderBottomColor: common.color.backgroundColor,
    backgroundColor: '#fff',
  },
  words: { flex: 1, marginRight: rpx(20) },
  title: { fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  series: { color: colors.accent },
  hint: { marginTop: rpx(6), fontSize: rpx(24), color: '#999' },
  pill: {
    paddingHorizontal: rpx(20),
    borderRadius: rpx(24),
    fontSize: rpx(24),
    lineHeight: rpx(48),
    color: '#fff',
    backgroundColor: colors.accent,
    overflow: 'hidden',
  },
})
