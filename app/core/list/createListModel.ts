import { type BaseModel, declareField, Models } from '@/core/framework/createClass'
import type { PageHelper, RowKey } from './PageHelper'

/**
 * Creates a model with a single list that is loaded page by page. For the URL "note/5", `getSegment(1)` returns "5":
 *
 *     export const noteModel = createListModel(
 *       (screen) => new PageHelper(screen, `/note/${screen.getSegment(1)}`, toRows),
 *     )
 */
export const createListModel = <Row extends { key: RowKey }>(createList: (screen: BaseModel) => PageHelper<Row>) =>
  Models.createClass({
    list: declareField<PageHelper<Row>>(),

    initialize() {
      this.list = createList(this)
    },
    fetch() {
      return this.list.fetch()
    },
    get() {
      return this.list.get()
    },
  })
