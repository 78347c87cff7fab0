import { Views } from '@/core/framework/Views'
import { DishForm } from './DishForm'
import type { DishPostController } from './DishPostController'

export const DishPostView = Views.createClass<DishPostController>()({
  render() {
    return <DishForm {...this.props} action={this.action} />
  },
})
