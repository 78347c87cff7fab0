import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { TribeController } from './TribeController'
import { TribeScreen } from './TribeScreen'

export const TribeView = Views.createClass<TribeController>()({
  render() {
    const { tribeData, loading } = this.props
    if (!tribeData.get('tribeId')) return <LoadingPage {...loading} />
    return <TribeScreen {...this.props} action={this.action} />
  },
})
