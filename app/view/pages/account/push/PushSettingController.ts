import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { PushSettingView } from './PushSettingView'
import { pushSwitchModel } from './pushSwitchModel'

/**
 * The page with the settings for push notifications: whether they are on, and about which topics the user is notified.
 */
export const PushSettingController = Controllers.createClass({
  models: { pushSwitchModel },
  passes: { pushSwitchModel: ['setPush', 'switchPush'] },

  initialize() {
    this.loadView(withLoadingPage(PushSettingView, ({ data }) => data.get('pushSetId'), '推送设置'))
  },
  onShow() {
    this.pushSwitchModel.fetch()
  },

  render() {
    const { pushSwitchModel: model } = this
    return { data: model.getPush(), isOn: model.isOn, loading: model.switches.loading }
  },
})
export type PushSettingController = InstanceType<typeof PushSettingController>
