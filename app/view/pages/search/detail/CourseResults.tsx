import { StyleSheet, View } from 'react-native'
import { AdSlot } from '@/components/content/AdSlot'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { trackLesson } from '@/components/content/trackLesson'
import { ListView } from '@/components/ui/ListView'
import { resultProps } from '@/components/ui/SearchPage'
import { rpx } from '@/core/style/rpx'
import { ResultsEnd } from './ResultsEnd'
import type { SearchDetailProps } from './SearchDetailScreen'

const cellProps = { onPress: trackLesson('lesson_from_lesson_search') }

/** The courses that a keyword finds, then others. */
export function CourseResults({ courses, recommendLessons, adData, searchNum, action }: SearchDetailProps) {
  if (!courses) return null
  return (
    <ListView
      {...resultProps(courses)}
      key={searchNum}
      cell={CourseGridCell}
      cellProps={cellProps}
      numColumns={2}
      columnWrapperStyle={styles.row}
      renderHeader={() => <View style={styles.top}>{adData && <AdSlot data={adData} />}</View>}
      renderFooter={() =>
        !courses.get('hasMore') && (
          <ResultsEnd
            isLive
            isEmpty={courses.get('data').isEmpty()}
            courses={recommendLessons}
            fetch={() => action('fetchSearchRandomCourse')}
            onPressCourse={cellProps.onPress}
          />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  top: { marginBottom: rpx(30) },
  row: { justifyContent: 'space-between', marginBottom: rpx(30), paddingHorizontal: rpx(25) },
})
