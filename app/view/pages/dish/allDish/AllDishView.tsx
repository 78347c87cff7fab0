import { FeedCell } from '@/components/content/FeedCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { AllDishController } from './AllDishController'

export function AllDishView({ componentData, feedActions }: PageProps<AllDishController>) {
  return (
    <>
      <NavBar title="Panquo" left={{ type: 'back' }} />
      <ListView {...getListProps(componentData)} cell={FeedCell} action={feedActions} />
    </>
  )
}
