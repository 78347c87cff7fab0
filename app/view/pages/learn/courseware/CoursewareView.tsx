import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { CoursewareController } from './CoursewareController'
import { CoursewareScreen } from './CoursewareScreen'

export const CoursewareView = Views.createClass<CoursewareController>()({
  render() {
    const { data, hasFailed, contentId } = this.props
    if (!data) return <LoadingPage hasFailed={hasFailed} onRetry={() => this.action('retry')} />
    return <CoursewareScreen data={data} contentId={contentId} />
  },
})
