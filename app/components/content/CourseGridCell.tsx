import type { Immutable } from '@/core/util/immutable'
import { CourseCard, type CourseCardData } from './CourseCard'

interface CourseGridCellProps {
  data: Immutable<CourseCardData>
  onPress?(link: string): void
}

export function CourseGridCell({ data, onPress }: CourseGridCellProps) {
  const image =
    data.get('verticalImages')?.first() || data.get('image') || data.get('images')?.first() || data.get('coverImage')
  return <CourseCard course={data} image={image} onPress={onPress} />
}
