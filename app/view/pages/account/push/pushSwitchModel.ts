import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { TaskQueue } from '@/core/list/TaskQueue'

export type PushSwitch = 'follow' | 'reward' | 'comment' | 'questionAnswer' | 'course'

/** What the user is told of: 1 on, 2 off. */
export type PushSwitchSet = { pushSetId: number } & Record<PushSwitch, number>
type Change = Partial<PushSwitchSet>

/** The switches that the service keeps. */
export const pushSwitchModel = Models.createClass({
  /** As the service has them; nothing before they have been fetched. */
  saved: slot<PushSwitchSet | undefined>(),
  /** What the user has changed since. It shows at once. */
  changes: [] as readonly Change[],
  requests: slot<TaskQueue>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.requests = new TaskQueue()
  },

  fetch() {
    return this.requests.run(async () => {
      this.saved = await ask<PushSwitchSet>('/v2/client/getPushSwitch')
      this.hasFailed = !this.saved
      this.change()
    })
  },

  getPush(): PushSwitchSet | undefined {
    return this.saved && Object.assign({}, this.saved, ...this.changes)
  },

  /** The service takes whole records, so each change waits for those before it. A refused one goes back alone. */
  setPush(change: Change) {
    this.changes = [...this.changes, change]
    this.change()
    return this.requests.run(async () => {
      const next = { ...this.saved, ...change } as PushSwitchSet
      if (await tell('/v2/client/setPushSwitch', next)) this.saved = next
      this.changes = this.changes.filter((other) => other !== change)
      this.change()
    })
  },
})
export type pushSwitchModel = InstanceType<typeof pushSwitchModel>
