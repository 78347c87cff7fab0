import { type ModelMembers, Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { ask } from './ask'

/**
 * A model that is one record of the service, such as the one that the screen's address names:
 *
 *     export const medalModel = recordModel((screen) => ask<Medal>('/medal/get', { medalId: screen.getSegment(1) }))
 */
export const recordModel = <Fields extends object>(
  load: (screen: ModelMembers, get: typeof ask.onTap) => Promise<Fields | undefined>,
) =>
  Models.createClass({
    record: slot<LoadedRecord<Fields>>(),

    initialize() {
      this.record = new LoadedRecord(this, (get) => load(this, get))
    },
    fetch() {
      return this.record.fetch()
    },
    /** Has no members before the first answer. */
    get() {
      return this.record.get()
    },
    get hasFailed() {
      return this.record.hasFailed
    },
  })
