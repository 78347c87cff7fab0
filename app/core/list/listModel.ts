import { type ModelMembers, Models, slot } from '@/core/framework/createClass'
import type { PageHelper, RowKey } from './PageHelper'

/**
 * A model that is one paged list, opened for the screen's address:
 *
 *     export const dishModel = listModel((screen) => new PageHelper(screen, `/dish/getAll?id=${screen.getSegment(1)}`, toRows))
 */
export const listModel = <Row extends { key: RowKey }>(open: (screen: ModelMembers) => PageHelper<Row>) =>
  Models.createClass({
    list: slot<PageHelper<Row>>(),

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
