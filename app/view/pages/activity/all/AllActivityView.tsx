import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { ActivityCell } from './ActivityCell'
import type { AllActivityController } from './AllActivityController'

export const AllActivityView = Views.createClass<AllActivityController>()({
  render() {
    return (
      <>
        <NavBar title="Panquo" left={{ type: 'back' }} />
        <ListView {...listProps(this.props.componentData)} cell={ActivityCell} />
      </>
    )
  },
})
