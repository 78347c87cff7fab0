import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { guideServiceModel } from '@/view/shared/guideServiceModel'
import { GuideServiceView } from './GuideServiceView'

/** How to get the service's messages in WeChat, and to get them no more. */
export const GuideServiceController = Controllers.createClass({
  models: { guideServiceModel },

  initialize() {
    this.loadView(GuideServiceView)
  },
  onShow() {
    this.guideServiceModel.fetch()
    this.guideServiceModel.check()
  },

  /** What is shown afterwards is what the service says. */
  async unbind() {
    await withLoading(this.guideServiceModel.unbind())
    this.onShow()
  },

  render() {
    const { qrCode, isBind } = this.guideServiceModel
    return { qrCodeUrl: qrCode.get().get('qrCodeUrl'), loading: qrCode.loading, isBind }
  },
})
export type GuideServiceController = InstanceType<typeof GuideServiceController>
