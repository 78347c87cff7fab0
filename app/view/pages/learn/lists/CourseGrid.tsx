import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { CardGrid } from '@/components/ui/CardGrid'
import { listProps } from '@/components/ui/ListView'
import type { PageState } from '@/core/list/PageHelper'
import type { CourseRowItem } from '@/view/shared/courseRow'

interface CourseGridProps {
  courses: PageState<CourseRowItem>
  /** Called with the course's link after it has been opened. */
  onPress(link: string): void
  onScroll?(event: NativeSyntheticEvent<NativeScrollEvent>): void
}

/** Courses in two columns. */
export const CourseGrid = ({ courses, onPress, onScroll }: CourseGridProps) => (
  <CardGrid {...listProps(courses)} onScroll={onScroll} cell={CourseGridCell} cellProps={{ onPress }} />
)
