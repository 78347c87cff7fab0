import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { CollectVideoCell } from './CollectVideoCell'
import type { CollectVideoController } from './CollectVideoController'

export const CollectVideoView = Views.createClass<CollectVideoController>()({
  render() {
    const { data, title } = this.props
    return (
      <>
        <NavBar title={title} left={{ type: 'back' }} />
        <ListView {...listProps(data)} cell={CollectVideoCell} />
      </>
    )
  },
})
