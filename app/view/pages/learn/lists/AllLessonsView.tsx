import { trackLesson } from '@/components/content/trackLesson'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { AllLessonsController } from './AllLessonsController'
import { CourseGrid } from './CourseGrid'

export const AllLessonsView = Views.createClass<AllLessonsController>()({
  render() {
    return (
      <>
        <NavBar left={{ type: 'back' }} />
        <CourseGrid courses={this.props.data} onPress={trackCourse} />
      </>
    )
  },
})

const trackCourse = trackLesson('lesson_from_alllesson')
