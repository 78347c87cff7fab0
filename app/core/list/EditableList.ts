import { type PageChunk, PageHelper, type RowKey } from './PageHelper'
import type { Owner } from './rows'

/** What an `EditableList` adds to its rows. */
export interface EditableRow {
  key: RowKey
  /** The list is in edit mode: the row shows a box, and a tap ticks it. */
  isEdited?: boolean
  isSelected?: boolean
}

/** A paged list in whose edit mode the user ticks rows, to delete them. */
export class EditableList<Row extends EditableRow> extends PageHelper<Row> {
  isEdited = false
  /** Everything is ticked, also what has not been loaded yet. */
  isAllSelected = false

  constructor(owner: Owner, url: string, dataFilter: (data: never) => PageChunk<Row>) {
    super(owner, url, (data) => {
      const chunk = dataFilter(data)
      return { ...chunk, data: chunk.data.map((row) => ({ ...row, ...this.marksOf(row.key) })) }
    })
  }

  /** Begins the edit mode, or ends it with nothing ticked. */
  changeEditState() {
    this.isEdited = !this.isEdited
    if (!this.isEdited) this.isAllSelected = false
    this.markAll()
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
    this.markAll()
  }

  /** The ticked rows in their order. */
  get selected() {
    return this.get()
      .get('data')
      .filter((row) => row.get('isSelected'))
  }

  /** For ticked rows that the user has deleted. */
  removeSelected() {
    this.removeAll((row) => Boolean(row.getIn(['isSelected'])))
  }

  /** What is loaded again stays ticked. */
  private marksOf(key: RowKey) {
    return { isEdited: this.isEdited, isSelected: this.isAllSelected || Boolean(this.getItem(key).get('isSelected')) }
  }

  private markAll() {
    const marked = this.get()
      .get('data')
      .map((row) => row.merge({ isEdited: this.isEdited, isSelected: this.isAllSelected }))
    this.set(this.get().set('data', marked))
  }
}
