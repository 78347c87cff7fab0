import type { Immutable } from '@/core/util/immutable'
import { CourseCard, type CourseCardData } from './CourseCard'

interface CourseGridCellProps {
  data: Immutable<CourseCardData>
  onPress?(link: string): void
}

/** A course card for a grid with two columns. It shows the course's portrait picture, if there is one. */
export function CourseGridCell({ data, onPress }: CourseGridCellProps) {
  const image =
    data.get('verticalImages')?.first() || data.get('image') || data.get('images')?.first() || data.get('coverImage')
  return <CourseCard course={data} image={image} onPress={onPress} />
}
