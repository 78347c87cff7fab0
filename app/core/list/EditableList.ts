import { type PageChunk, PageHelper, type RowKey } from './PageHelper'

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

  constructor(url: string, dataFilter: (data: never) => PageChunk<Row>) {
    super(url, (data) => {
      const chunk = dataFilter(data)
      return { ...chunk, data: chunk.data.map((row) => ({ ...row, ...this.marks })) }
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

  private get marks() {
    return { isEdited: this.isEdited, isSelected: this.isAllSelected }
  }

  private markAll() {
    const marked = this.get()
      .get('data')
      .map((row) => row.merge(this.marks))
    this.set(this.get().set('data', marked))
  }
}
