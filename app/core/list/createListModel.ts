import { declareField, type ModelMembers, Models } from '@/core/framework/createClass'
import type { PageHelper, RowKey } from './PageHelper'

/**
 * Creates a model that consists of a single paged list. `open` creates the list, and can read the screen's address:
 *
 *     export const dishModel = createListModel((screen) => new PageHelper(screen, `/dish/getAll`, toRows))
 */
export const createListModel = <Row extends { key: RowKey }>(open: (screen: ModelMembers) => PageHelper<Row>) =>
  Models.createClass({
    list: declareField<PageHelper<Row>>(),

    initialize() {
      this.list = open(this)
    },
    fetch() {
      return this.list.fetch()
    },
    get() {
      return this.list.get()
    },
  })
