import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { LearnController } from './LearnController'
import { LearnScreen } from './LearnScreen'

export const LearnView = Views.createClass<LearnController>()({
  render() {
    const { isOpen, loading, data } = this.props
    if (!isOpen || !data) return <LoadingPage {...loading} />
    return <LearnScreen {...this.props} data={data} action={this.action} />
  },
})
