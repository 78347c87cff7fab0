import { FeedCell } from '@/components/content/FeedCell'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { AllDishController } from './AllDishController'

export const AllDishView = Views.createClass<AllDishController>()({
  render() {
    const { componentData, feedActions } = this.props
    return (
      <>
        <NavBar title="Panquo" left={{ type: 'back' }} />
        <ListView {...listProps(componentData)} cell={FeedCell} action={feedActions} />
      </>
    )
  },
})
