import { type ModelMembers, Models, slot } from '@/core/framework/createClass'
import type { LoadedRecord } from '@/core/list/LoadedRecord'

/**
 * A model that is one record of the service, opened for the screen's address:
 *
 *     export const medalModel = recordModel(
 *       (screen) => new LoadedRecord<Medal>(screen, '/medal/get', { medalId: screen.getSegment(1) }),
 *     )
 */
export const recordModel = <Fields extends object>(open: (screen: ModelMembers) => LoadedRecord<Fields>) =>
  Models.createClass({
    record: slot<LoadedRecord<Fields>>(),

    initialize() {
      this.record = open(this)
    },
    fetch() {
      return this.record.fetch()
    },
    /** Has no members before the first answer. */
    get() {
      return this.record.get()
    },
    get loading(): LoadedRecord<Fields>['loading'] {
      return this.record.loading
    },
  })
