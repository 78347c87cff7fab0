import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { ActivityCell } from './ActivityCell'
import type { AllActivityController } from './AllActivityController'

export function AllActivityView({ componentData }: PageProps<AllActivityController>) {
  return (
    <>
      <NavBar title="Panquo" left={{ type: 'back' }} />
      <ListView {...getListProps(componentData)} cell={ActivityCell} />
    </>
  )
}
