import { type PageChunk, PageHelper, type RowKey } from './PageHelper'
import type { ListOwner } from './rows'

export interface SelectableRow {
  key: RowKey
  /** Whether the list is in edit mode: the row then shows a checkbox, and a tap toggles it. */
  isEdited?: boolean
  isSelected?: boolean
}

/** A paged list with an edit mode, in which the user selects rows to delete them. */
export class SelectableList<Row extends SelectableRow> extends PageHelper<Row> {
  isEdited = false
  /** Whether the user has tapped "select all". Rows that are loaded later are then selected, too. */
  isAllSelected = false

  constructor(owner: ListOwner, url: string, dataFilter: (data: never) => PageChunk<Row>) {
    super(owner, url, (data) => {
      const chunk = dataFilter(data)
      return { ...chunk, data: chunk.data.map((row) => ({ ...row, ...this.getCheckboxState(row.key) })) }
    })
  }

  changeEditState() {
    this.isEdited = !this.isEdited
    if (!this.isEdited) this.isAllSelected = false
    this.updateCheckboxes()
  }

  select(key: RowKey) {
    const row = this.getItem(key)
    if (row.isEmpty()) return
    const isSelected = !row.get('isSelected')
    if (!isSelected) this.isAllSelected = false
    this.setItem(row.merge({ isSelected }))
  }

  selectAll() {
    this.isAllSelected = !this.isAllSelected
    this.updateCheckboxes()
  }

  get selected() {
    return this.get()
      .get('data')
      .filter((row) => row.get('isSelected'))
  }

  /** Doesn't delete the rows on the server. */
  removeSelected() {
    this.removeAll((row) => Boolean(row.getIn(['isSelected'])))
  }

  /** A selected row stays selected when it's loaded again. */
  private getCheckboxState(key: RowKey) {
    return { isEdited: this.isEdited, isSelected: this.isAllSelected || Boolean(this.getItem(key).get('isSelected')) }
  }

  private updateCheckboxes() {
    const marked = this.get()
      .get('data')
      .map((row) => row.merge({ isEdited: this.isEdited, isSelected: this.isAllSelected }))
    this.set(this.get().set('data', marked))
  }
}
