import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { checkCanAdd, WantLearnPrompt } from '@/components/content/WantLearnPrompt'
import { DecoratedTitle } from '@/components/ui/DecoratedTitle'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { CourseList } from '@/view/shared/recommendCourseModel'

interface ResultsEndProps {
  /** The search has found nothing at all. */
  isEmpty: boolean
  /** It was for courses: the user can tell which one is missing. */
  isLive?: boolean
  courses: CourseList
  /** Loads the courses. */
  fetch(): void
  onPressCourse?(link: string): void
}

/** Fewer courses are no recommendation. */
const LEAST = 4

/** What stands below the last result: other courses, for who has not found the right one. */
export function ResultsEnd({ isEmpty, isLive, courses, fetch, onPressCourse }: ResultsEndProps) {
  const [canWish, setCanWish] = useState<boolean>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each end that the user reaches
  useEffect(() => {
    fetch()
    checkCanAdd().then((canAdd) => setCanWish(Boolean(isLive) && canAdd))
  }, [])

  return (
    <>
      {isEmpty && canWish === false && <Text style={styles.nothing}>暂无搜索结果</Text>}
      {canWish && <WantLearnPrompt onSuccess={() => setCanWish(false)} />}
      {courses.size >= LEAST && (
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
