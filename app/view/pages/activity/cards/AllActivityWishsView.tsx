import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { AllActivityWishsController } from './AllActivityWishsController'
import { WishCardCell } from './WishCardCell'

export const AllActivityWishsView = Views.createClass<AllActivityWishsController>()({
  render() {
    return (
      <>
        <NavBar title={this.props.title} left={{ type: 'back' }} />
        <ListView
          {...listProps(this.props.cards)}
          numColumns={2}
          cell={WishCardCell}
          contentContainerStyle={{ paddingLeft: 5.5, paddingBottom: 15 }}
        />
      </>
    )
  },
})
