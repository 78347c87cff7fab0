import { Controllers } from '@/core/framework/createClass'
import { PushSettingView } from './PushSettingView'
import { pushSwitchModel } from './pushSwitchModel'

/** What the user is told of by push messages, and whether at all. */
export const PushSettingController = Controllers.createClass({
  models: { pushSwitchModel },
  passes: { pushSwitchModel: ['setPush'] },

  initialize() {
    this.loadView(PushSettingView)
  },
  onShow() {
    this.pushSwitchModel.fetch()
  },

  render() {
    return { data: this.pushSwitchModel.getPush(), loading: this.pushSwitchModel.switches.loading }
  },
})
export type PushSettingController = InstanceType<typeof PushSettingController>
