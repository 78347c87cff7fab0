import type { List } from 'immutable'
import { StyleSheet, View } from 'react-native'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLessonCard } from '@/view/shared/liveLesson'
import { LiveLessonCell } from './LiveLessonCell'

interface LiveLessonGridProps {
  itemsData: List<Immutable<LiveLessonCard>>
  /** Hides the title above the grid, for pages that render their own. */
  hiddenHeader?: boolean
}

/** A short grid of live lessons inside a scrolling page. For longer lists, use `CardGrid` with `LiveLessonCell`. */
export function LiveLessonGrid({ itemsData, hiddenHeader }: LiveLessonGridProps) {
  if (itemsData.isEmpty()) return null
  return (
    <>
      {!hiddenHeader && <MarkedSectionTitle title="直播课程" />}
      <View style={styles.grid}>
        {itemsData.map((lesson) => (
          <LiveLessonCell key={lesson.get('educationCourseId')} data={lesson} />
        ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: rpx(30),
    paddingVertical: rpx(30),
    paddingHorizontal: rpx(25),
  },
})
