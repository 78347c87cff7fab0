import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { SavedRecord } from '@/view/shared/SavedRecord'

export type PushSwitch = 'follow' | 'reward' | 'comment' | 'questionAnswer' | 'course'

/** What the user is told of: 1 on, 2 off. */
export type PushSwitchSet = { pushSetId: number } & Record<PushSwitch, number>

/** The switches that the service keeps. */
export const pushSwitchModel = Models.createClass({
  switches: slot<SavedRecord<PushSwitchSet>>(),

  initialize() {
    this.switches = new SavedRecord(
      this,
      () => ask<PushSwitchSet>('/v2/client/getPushSwitch'),
      (switches) => tell('/v2/client/setPushSwitch', switches),
    )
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
