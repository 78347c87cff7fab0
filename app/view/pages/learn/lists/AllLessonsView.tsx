import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { AllLessonsController } from './AllLessonsController'
import { CourseGrid } from './CourseGrid'

export function AllLessonsView({ data }: PageProps<AllLessonsController>) {
  return (
    <>
      <NavBar left={{ type: 'back' }} />
      <CourseGrid courses={data} onPress={trackCourse} />
    </>
  )
}

const trackCourse = createCourseClickTracker('lesson_from_alllesson')
