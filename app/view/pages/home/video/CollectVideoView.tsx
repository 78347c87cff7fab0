import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { CollectVideoCell } from './CollectVideoCell'
import type { CollectVideoController } from './CollectVideoController'

export function CollectVideoView({ data, title }: PageProps<CollectVideoController>) {
  return (
    <>
      <NavBar title={title} left={{ type: 'back' }} />
      <ListView {...getListProps(data)} cell={CollectVideoCell} />
    </>
  )
}
