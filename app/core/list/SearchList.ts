import type { PageHelper, RowKey } from './PageHelper'
import type { Owner } from './rows'

/** The service takes no single quotes, which input methods put between the syllables of an unfinished word. */
export const toKeyword = (text: string) => text.replaceAll("'", '')

/**
 * What a search has found, page by page. Each keyword has a list of its own: an answer that comes late for one
 * never reaches the rows of another.
 */
export class SearchList<Row extends { key: RowKey }> {
  /** Nothing before the first search. */
  list?: PageHelper<Row>
  /** What the list is for. */
  keyword = ''

  constructor(
    private owner: Owner,
    private open: (keyword: string) => PageHelper<Row>,
  ) {}

  /** Resolves to whether there are results: without a word nothing happens. The same keyword is searched again. */
  async search(keyword: string) {
    if (!toKeyword(keyword).trim()) return false
    if (!this.list || keyword !== this.keyword) this.list = this.open(keyword)
    this.keyword = keyword
    const isFound = this.list.fetch()
    this.owner.change()
    return isFound
  }

  /** Forgets what was found. */
  clear() {
    this.list = undefined
    this.keyword = ''
    this.owner.change()
  }
}
