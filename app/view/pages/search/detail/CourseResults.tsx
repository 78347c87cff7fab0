import { StyleSheet, View } from 'react-native'
import { AdSlot } from '@/components/content/AdSlot'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { ListView } from '@/components/ui/ListView'
import { getSearchListProps } from '@/components/ui/SearchPage'
import { rpx } from '@/core/style/rpx'
import { ResultsFooter } from './ResultsFooter'
import type { SearchDetailProps } from './SearchDetailScreen'

const courseCellProps = { onPress: createCourseClickTracker('lesson_from_lesson_search') }

export function CourseResults({ courses, recommendLessons, adData, searchNum, action }: SearchDetailProps) {
  if (!courses) return null
  return (
    <ListView
      {...getSearchListProps(courses)}
      key={searchNum}
      cell={CourseGridCell}
      cellProps={courseCellProps}
      numColumns={2}
      columnWrapperStyle={styles.row}
      renderHeader={() => <View style={styles.top}>{adData && <AdSlot data={adData} />}</View>}
      renderFooter={() =>
        !courses.get('hasMore') && (
          <ResultsFooter
            isLive
            isEmpty={courses.get('data').isEmpty()}
            courses={recommendLessons}
            fetch={() => action('fetchSearchRandomCourse')}
            onPressCourse={courseCellProps.onPress}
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
