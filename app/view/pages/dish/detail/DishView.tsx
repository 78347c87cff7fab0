import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { DishController } from './DishController'
import { DishScreen } from './DishScreen'

export const DishView = Views.createClass<DishController>()({
  render() {
    const { dishData, loading } = this.props
    if (!dishData.get('contentId')) return <LoadingPage {...loading} />
    return <DishScreen {...this.props} action={this.action} />
  },
})
