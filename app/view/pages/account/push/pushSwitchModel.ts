import { pushSetting } from '@/core/device/storedSwitches'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { pushSdk } from '@/platform/push'
import { EditableRecord } from '@/view/shared/EditableRecord'

export type PushTopic = 'follow' | 'reward' | 'comment' | 'questionAnswer' | 'course'

/** Whether the user is notified about each topic: 1 on, 2 off. */
export type PushSwitchSet = { pushSetId: number } & Record<PushTopic, number>

/**
 * Push notification settings. The server stores a switch for each topic; the phone stores whether notifications are on
 * at all.
 */
export const pushSwitchModel = Models.createClass({
  switches: declareField<EditableRecord<PushSwitchSet>>(),
  /** Whether this phone shows push notifications at all. */
  isOn: true,

  initialize() {
    const switches = new LoadedRecord<PushSwitchSet>(this, '/v2/client/getPushSwitch')
    this.switches = new EditableRecord(switches, (changed) => sendToServer('/v2/client/setPushSwitch', changed))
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
