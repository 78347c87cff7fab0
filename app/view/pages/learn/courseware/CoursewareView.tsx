import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { CoursewareController } from './CoursewareController'
import { CoursewareScreen } from './CoursewareScreen'

export const CoursewareView = Views.createClass<CoursewareController>()({
  render() {
    const { data, loading, contentId } = this.props
    if (!data) return <LoadingPage {...loading} />
    return <CoursewareScreen data={data} contentId={contentId} />
  },
})
