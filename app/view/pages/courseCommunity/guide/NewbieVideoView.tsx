import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { NewbieVideoController } from './NewbieVideoController'
import { NewbieVideoScreen } from './NewbieVideoScreen'

export const NewbieVideoView = Views.createClass<NewbieVideoController>()({
  render() {
    const { data, hasFailed } = this.props
    if (!data) return <LoadingPage hasFailed={hasFailed} onRetry={() => this.action('fetch')} />
    return <NewbieVideoScreen {...this.props} data={data} collect={() => this.action('collect')} />
  },
})
