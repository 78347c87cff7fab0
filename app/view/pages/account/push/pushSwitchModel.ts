import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { SavedRecord } from '@/view/shared/SavedRecord'

export type PushSwitch = 'follow' | 'reward' | 'comment' | 'questionAnswer' | 'course'

/** What the user is told of: 1 on, 2 off. */
export type PushSwitchSet = { pushSetId: number } & Record<PushSwitch, number>

/** The switches that the service keeps. */
export const pushSwitchModel = Models.createClass({
  switches: slot<SavedRecord<PushSwitchSet>>(),

  initialize() {
    const switches = new LoadedRecord<PushSwitchSet>(this, '/v2/client/getPushSwitch')
    this.switches = new SavedRecord(switches, (changed) => tell('/v2/client/setPushSwitch', changed))
  },

  fetch() {
    return this.switches.fetch()
  },
  getPush() {
    return this.switches.get()
  },
  setPush(change: Partial<PushSwitchSet>) {
    return this.switches.save(change)
  },
})
export type pushSwitchModel = InstanceType<typeof pushSwitchModel>
