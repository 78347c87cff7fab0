import { type BaseModel, declareField, Models } from '@/core/framework/createClass'
import type { LoadedRecord } from '@/core/list/LoadedRecord'

/**
 * Creates a model with a single record from the server. For the URL "medal/5", `getSegment(1)` returns "5":
 *
 *     export const medalModel = createRecordModel(
 *       (screen) => new LoadedRecord<Medal>(screen, '/medal/get', { medalId: screen.getSegment(1) }),
 *     )
 */
export const createRecordModel = <Fields extends object>(createRecord: (screen: BaseModel) => LoadedRecord<Fields>) =>
  Models.createClass({
    record: declareField<LoadedRecord<Fields>>(),

    initialize() {
      this.record = createRecord(this)
    },
    fetch() {
      return this.record.fetch()
    },
    /** Returns an empty record until the first response. */
    get() {
      return this.record.get()
    },
    get loading(): LoadedRecord<Fields>['loading'] {
      return this.record.loading
    },
  })
