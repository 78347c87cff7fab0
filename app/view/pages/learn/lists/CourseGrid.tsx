import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { CardGrid } from '@/components/ui/CardGrid'
import { getListProps } from '@/components/ui/ListView'
import type { PageState } from '@/core/list/PageHelper'
import type { CourseRowData } from '@/view/shared/courseRow'

interface CourseGridProps {
  courses: PageState<CourseRowData>
  /** Called with the link of a course after the user has opened it. */
  onPress(link: string): void
  onScroll?(event: NativeSyntheticEvent<NativeScrollEvent>): void
}

export const CourseGrid = ({ courses, onPress, onScroll }: CourseGridProps) => (
  <CardGrid {...getListProps(courses)} onScroll={onScroll} cell={CourseGridCell} cellProps={{ onPress }} />
)
