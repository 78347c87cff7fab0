import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { CourseDishController } from './CourseDishController'
import { CourseDishScreen } from './CourseDishScreen'

export const CourseDishView = Views.createClass<CourseDishController>()({
  render() {
    const { data, loading } = this.props
    if (data.get('contentId')) return <CourseDishScreen {...this.props} action={this.action} />
    return <LoadingPage title="作业详情" {...loading} />
  },
})
