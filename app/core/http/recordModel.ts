import { type ModelMembers, Models } from '@/core/framework/createClass'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'

/**
 * A model that is one record of the service, such as the one that the screen's address names:
 *
 *     export const medalModel = recordModel((screen) => ask<Medal>('/medal/get', { medalId: screen.getSegment(1) }))
 */
export const recordModel = <Fields extends object>(load: (screen: ModelMembers) => Promise<Fields | undefined>) =>
  Models.createClass({
    /** Empty before the first answer. */
    record: rec({}) as Immutable<Partial<Fields>>,
    /** The last load was refused or never answered. */
    hasFailed: false,

    async fetch() {
      const record = await load(this)
      this.hasFailed = !record
      if (record) this.record = toImmutable(record)
      this.change()
    },
    get() {
      return this.record
    },
  })
