import { Controllers } from '@/core/framework/createClass'
import { PushSettingView } from './PushSettingView'
import { type PushSwitchSet, pushSwitchModel } from './pushSwitchModel'

/** What the user is told of by push messages, and whether at all. */
export const PushSettingController = Controllers.createClass({
  models: { pushSwitchModel },

  initialize() {
    this.loadView(PushSettingView)
  },
  onCreate() {
    return this.pushSwitchModel.fetch()
  },
  /** Somebody else may have logged in meanwhile. */
  onResume() {
    this.pushSwitchModel.fetch()
  },

  setPush(change: Partial<PushSwitchSet>) {
    return this.pushSwitchModel.setPush(change)
  },

  render() {
    return { data: this.pushSwitchModel.getPush(), hasFailed: this.pushSwitchModel.hasFailed }
  },
})
export type PushSettingController = InstanceType<typeof PushSettingController>
