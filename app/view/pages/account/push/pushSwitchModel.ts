import { pushSetting } from '@/core/device/storedSwitches'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { pushSdk } from '@/platform/push'
import { SavedRecord } from '@/view/shared/SavedRecord'

export type PushSwitch = 'follow' | 'reward' | 'comment' | 'questionAnswer' | 'course'

/** What the user is told of: 1 on, 2 off. */
export type PushSwitchSet = { pushSetId: number } & Record<PushSwitch, number>

/** The switches that the service keeps, and the phone's own for all of them. */
export const pushSwitchModel = Models.createClass({
  switches: slot<SavedRecord<PushSwitchSet>>(),
  /** Push messages on this phone as a whole. */
  isOn: true,

  initialize() {
    const switches = new LoadedRecord<PushSwitchSet>(this, '/v2/client/getPushSwitch')
    this.switches = new SavedRecord(switches, (changed) => tell('/v2/client/setPushSwitch', changed))
    pushSetting.get().then((isOn) => {
      this.isOn = isOn
      this.change()
    })
  },

  fetch() {
    return this.switches.fetch()
  },
  switchPush(isOn: boolean) {
    if (isOn) pushSdk.enable()
    else pushSdk.disable()
    pushSetting.set(isOn)
    this.isOn = isOn
    this.change()
  },
  getPush() {
    return this.switches.get()
  },
  setPush(change: Partial<PushSwitchSet>) {
    return this.switches.save(change)
  },
})
export type pushSwitchModel = InstanceType<typeof pushSwitchModel>
