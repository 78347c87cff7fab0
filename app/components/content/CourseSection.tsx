import type { List } from 'immutable'
import { SectionBox } from '@/components/ui/SectionBox'
import { SectionTitle } from '@/components/ui/SectionTitle'
import type { Immutable } from '@/core/util/immutable'
import type { CourseCardData } from './CourseCard'
import { CourseStrip } from './CourseStrip'

interface CourseSectionProps {
  title?: string
  courses: List<Immutable<CourseCardData>>
  /** Called with the link of a course after the course has been opened. */
  onPress?(link: string): void
}

export const CourseSection = ({ title = '推荐课程', courses, onPress }: CourseSectionProps) =>
  !courses.isEmpty() && (
    <SectionBox>
      <SectionTitle title={title} moreTitle="查看全部" moreLink="/university" />
      <CourseStrip itemsData={courses} maxCount={0} onPress={onPress} />
    </SectionBox>
  )
