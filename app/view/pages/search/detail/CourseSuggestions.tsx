import { Image } from 'expo-image'
import type { List } from 'immutable'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { CourseCardData } from '@/components/content/CourseCard'
import { CourseEntryCell } from '@/components/content/CourseEntryCell'
import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { useKeepCoverUntil } from '@/components/ui/LoadingCover'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { useHiddenCourses } from './useHiddenCourses'

interface CourseSuggestionsProps {
  courses: List<Immutable<CourseCardData>>
  onCollapse(): void
}

const COLLAPSED_COURSE_COUNT = 2

const trackCourseOpening = createCourseClickTracker('lesson_from_recipe_search')

/** Courses that match the keyword of a recipe search, shown above the recipes. Users can hide each of them for good. */
export function CourseSuggestions({ courses, onCollapse }: CourseSuggestionsProps) {
  const [hiddenKeys, hide] = useHiddenCourses()
  useKeepCoverUntil(Boolean(hiddenKeys))
  const [isExpanded, setExpanded] = useState(false)
  const visibleCourses = hiddenKeys ? courses.filter((course) => !hiddenKeys[course.get('key')]) : courses.clear()
  const toggle = () => {
    setExpanded(!isExpanded)
    if (isExpanded) onCollapse()
  }
  return (
    <>
      {visibleCourses.take(isExpanded ? visibleCourses.size : COLLAPSED_COURSE_COUNT).map((course) => (
        <CourseEntryCell key={course.get('key')} data={course} onPress={trackCourseOpening} tag="课程">
          <Text style={styles.text}>{formatLearnerCount(course)}人学过</Text>
          <View style={styles.bottom}>
            <Text style={styles.text}>视频学习更简单</Text>
            <Pressable style={styles.hide} hitSlop={10} onPress={() => hide(course.get('key'))}>
              <Text style={styles.hideText}>不再显示</Text>
            </Pressable>
          </View>
        </CourseEntryCell>
      ))}
      {visibleCourses.size > COLLAPSED_COURSE_COUNT && (
        <Pressable style={styles.more} onPress={toggle}>
          <Text style={styles.text}>{isExpanded ? '收起' : '展开查看更多'}</Text>
          <Image source={pictures.triangleDown} style={[styles.icon, isExpanded && styles.upwards]} />
        </Pressable>
      )}
      {!visibleCourses.isEmpty() && <View style={styles.separator} />}
    </>
  )
}

function formatLearnerCount(course: Immutable<CourseCardData>) {
  const buyNum = course.get('buyNum') ?? 0
  return buyNum >= 1000 ? '1000+' : buyNum
}

const styles = StyleSheet.create({
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rpx(8),
    height: rpx(80),
    backgroundColor: '#fff',
  },
  text: { fontSize: rpx(26), lineHeight: rpx(36), color: '#999' },
  icon: { width: rpx(28), height: rpx(28), tintColor: '#999' },
  upwards: { transform: [{ rotate: '180deg' }] },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  hide: { paddingHorizontal: rpx(16), borderRadius: rpx(20), backgroundColor: colors.grayA },
  hideText: { fontSize: rpx(22), lineHeight: rpx(40), color: '#999' },
  separator: { height: rpx(20), backgroundColor: common.color.backgroundColor },
})
