import { Pressable, StyleSheet } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { page } from '@/core/page/page'
import type { ImmutableCourseRow } from '@/view/shared/courseRow'
import { CourseSummary } from '../CourseSummary'

export const CourseRowCell = ({ data: course }: ListCellProps<ImmutableCourseRow>) => (
  <Pressable style={styles.row} onPress={() => page.go(course.get('link'))}>
    <CourseSummary course={course} />
  </Pressable>
)

const styles = StyleSheet.create({ row: { backgroundColor: '#fff' } })
