import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { NewbieVideoController } from './NewbieVideoController'
import { NewbieVideoScreen } from './NewbieVideoScreen'

export const NewbieVideoView = Views.createClass<NewbieVideoController>()({
  render() {
    const { data, loading } = this.props
    if (data.isEmpty()) return <LoadingPage {...loading} />
    return <NewbieVideoScreen {...this.props} collect={() => this.action('collect')} />
  },
})
