import { FeedCell } from '@/components/content/FeedCell'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { ShowFactionController } from './ShowFactionController'

export const FactionView = Views.createClass<ShowFactionController>()({
  render() {
    const { data, feedActions } = this.props
    return (
      <>
        <NavBar title="Kalmo动态" left={{ type: 'back' }} />
        <ListView {...listProps(data)} cell={FeedCell} action={feedActions} />
      </>
    )
  },
})
