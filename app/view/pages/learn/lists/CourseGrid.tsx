import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { ListView, listProps } from '@/components/ui/ListView'
import type { PageState } from '@/core/list/PageHelper'
import { rpx } from '@/core/style/rpx'
import type { CourseRowItem } from '@/view/shared/courseRow'

interface CourseGridProps {
  courses: PageState<CourseRowItem>
  /** Called with the course's link after it has been opened. */
  onPress(link: string): void
  onTop?(): unknown
  onBottom(): unknown
  onScroll?(event: NativeSyntheticEvent<NativeScrollEvent>): void
}

/** Courses in two columns. */
export const CourseGrid = ({ courses, onPress, ...listeners }: CourseGridProps) => (
  <ListView
    {...listProps(courses)}
    {...listeners}
    numColumns={2}
    cell={CourseGridCell}
    cellProps={{ onPress }}
    style={styles.grid}
    contentContainerStyle={styles.content}
    columnWrapperStyle={styles.row}
    buttonMoreStyle={styles.more}
  />
)

const styles = StyleSheet.create({
  grid: { backgroundColor: '#fff' },
  content: { paddingTop: rpx(30), paddingHorizontal: rpx(25) },
  row: { justifyContent: 'space-between', marginBottom: rpx(30) },
  more: { width: rpx(700) },
})
