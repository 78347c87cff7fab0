import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { LearnController } from './LearnController'
import { LearnScreen } from './LearnScreen'

export const LearnView = Views.createClass<LearnController>()({
  render() {
    const { isOpen, hasFailed, data } = this.props
    if (!isOpen || !data) return <LoadingPage hasFailed={hasFailed} onRetry={() => this.action('retry')} />
    return <LearnScreen {...this.props} data={data} action={this.action} />
  },
})
