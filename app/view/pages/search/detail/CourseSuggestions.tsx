import { Image } from 'expo-image'
import type { List } from 'immutable'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { CourseEntry } from '@/components/content/CourseCard'
import { trackLesson } from '@/components/content/trackLesson'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { RecommendCourseCell } from './RecommendCourseCell'
import { useHiddenCourses } from './useHiddenCourses'

interface CourseSuggestionsProps {
  courses: List<Immutable<CourseEntry>>
  onCollapse(): void
}

const FEW = 2

const trackOpening = trackLesson('lesson_from_recipe_search')

/** Courses that go with the recipes found, above them. */
export function CourseSuggestions({ courses, onCollapse }: CourseSuggestionsProps) {
  const [hidden, hide] = useHiddenCourses()
  const [isExpanded, setExpanded] = useState(false)
  const wanted = hidden ? courses.filter((course) => !hidden[course.get('key')]) : courses.clear()
  const toggle = () => {
    setExpanded(!isExpanded)
    if (isExpanded) onCollapse()
  }
  return (
    <>
      {wanted.take(isExpanded ? wanted.size : FEW).map((course) => (
        <RecommendCourseCell key={course.get('key')} data={course} onPress={trackOpening} onHide={hide} />
      ))}
      {wanted.size > FEW && (
        <Pressable style={styles.more} onPress={toggle}>
          <Text style={styles.text}>{isExpanded ? '收起' : '展开查看更多'}</Text>
          <Image source={pictures.triangleDown} style={[styles.icon, isExpanded && styles.upwards]} />
        </Pressable>
      )}
      {!wanted.isEmpty() && <View style={styles.separator} />}
    </>
  )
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
  text: { fontSize: rpx(26), color: '#999' },
  icon: { width: rpx(28), height: rpx(28), tintColor: '#999' },
  upwards: { transform: [{ rotate: '180deg' }] },
  separator: { height: rpx(20), backgroundColor: common.color.backgroundColor },
})
