import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { checkCanAdd, WantLearnPrompt } from '@/components/content/WantLearnPrompt'
import { DecoratedTitle } from '@/components/ui/DecoratedTitle'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { CourseList } from '@/view/shared/recommendCourseModel'

interface ResultsFooterProps {
  /** Whether there are no search results above the footer. */
  isEmpty: boolean
  /** Whether the search was for courses. If so, the user can suggest a course that is missing. */
  isLive?: boolean
  courses: CourseList
  /** Loads the recommended `courses`. */
  fetch(): void
  onPressCourse?(link: string): void
}

/** Minimum number of recommended courses. If there are fewer, none of them are shown. */
const MIN_RECOMMENDED_COURSES = 4

/** Recommended courses below the last search result, for users who have not found what they were looking for. */
export function ResultsFooter({ isEmpty, isLive, courses, fetch, onPressCourse }: ResultsFooterProps) {
  const [canSuggestCourse, setCanSuggestCourse] = useState<boolean>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only once, when the end of the results appears
  useEffect(() => {
    fetch()
    checkCanAdd().then((canAdd) => setCanSuggestCourse(Boolean(isLive) && canAdd))
  }, [])

  return (
    <>
      {isEmpty && canSuggestCourse === false && <Text style={styles.nothing}>暂无搜索结果</Text>}
      {canSuggestCourse && <WantLearnPrompt onSuccess={() => setCanSuggestCourse(false)} />}
      {courses.size >= MIN_RECOMMENDED_COURSES && (
        <>
          <DecoratedTitle title="Tovli推荐" />
          <View style={styles.grid}>
            {courses.map((course) => (
              <CourseGridCell key={course.get('key')} data={course} onPress={onPressCourse} />
            ))}
          </View>
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  nothing: { fontSize: rpx(30), lineHeight: rpx(340), textAlign: 'center', color: '#999' },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: rpx(30),
    paddingHorizontal: rpx(25),
    paddingBottom: rpx(30),
  },
})
