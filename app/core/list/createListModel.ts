import { declareField, type ModelMembers, Models } from '@/core/framework/createClass'
import type { PageHelper, RowKey } from './PageHelper'

/**
 * Creates a model with a single list that is loaded page by page. `createList` gets the model, whose `getSegment`
 * returns the parts of the screen's address:
 *
 *     export const noteModel = createListModel((screen) => new PageHelper(screen, `/note/${screen.getSegment(1)}`, toRows))
 */
export const createListModel = <Row extends { key: RowKey }>(createList: (screen: ModelMembers) => PageHelper<Row>) =>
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
