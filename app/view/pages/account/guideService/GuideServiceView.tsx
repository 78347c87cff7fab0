import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { BindGuide } from './BindGuide'
import { BoundService } from './BoundService'
import type { GuideServiceController } from './GuideServiceController'
import { UnbindConfirmSheet } from './UnbindConfirmSheet'

export const GuideServiceView = Views.createClass<GuideServiceController>()({
  confirmUnbind() {
    page.showView(<UnbindConfirmSheet onConfirm={() => this.action('unbind')} />)
  },

  render() {
    const { isBind, ...code } = this.props
    if (isBind) return <BoundService onUnbind={() => this.confirmUnbind()} />
    return <BindGuide {...code} />
  },
})
