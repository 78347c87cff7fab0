import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { guideServiceModel } from '@/view/shared/guideServiceModel'
import { GuideServiceView } from './GuideServiceView'

/** The page where users subscribe to the app's messages in WeChat, or unsubscribe from them. */
export const GuideServiceController = Controllers.createClass({
  models: { guideServiceModel },
  /** Reload when the user returns from WeChat, where they may have bound the account. */
  reloadsOnReturn: true,

  initialize() {
    this.loadView(GuideServiceView)
  },
  onShow() {
    this.guideServiceModel.fetch()
    this.guideServiceModel.check()
  },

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
