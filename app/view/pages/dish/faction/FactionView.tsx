import { FeedCell } from '@/components/content/FeedCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { ShowFactionController } from './ShowFactionController'

export function FactionView({ data, feedActions }: PageProps<ShowFactionController>) {
  return (
    <>
      <NavBar title="Kalmo动态" left={{ type: 'back' }} />
      <ListView {...getListProps(data)} cell={FeedCell} action={feedActions} />
    </>
  )
}
