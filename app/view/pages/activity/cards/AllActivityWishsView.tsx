import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { AllActivityWishsController } from './AllActivityWishsController'
import { WishCardCell } from './WishCardCell'

export function AllActivityWishsView({ title, cards }: PageProps<AllActivityWishsController>) {
  return (
    <>
      <NavBar title={title} left={{ type: 'back' }} />
      <ListView
        {...getListProps(cards)}
        numColumns={2}
        cell={WishCardCell}
        contentContainerStyle={{ paddingLeft: 5.5, paddingBottom: 15 }}
      />
    </>
  )
}
