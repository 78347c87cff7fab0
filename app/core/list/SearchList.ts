import { withQuery } from '@/core/router/url'
import { type PageChunk, PageHelper, type RowKey } from './PageHelper'
import type { Owner } from './rows'

/** The service takes no single quotes, which input methods put between the syllables of an unfinished word. */
export const toKeyword = (text: string) => text.replaceAll("'", '')

/**
 * What a search has found, page by page. Each keyword has a list of its own: an answer that comes late for one
 * never reaches the rows of another:
 *
 *     this.results = new SearchList(this, '/search/getMoreClient', toRows)
 *
 * Where the keyword is more than an argument of the path, a function in place of the path opens its list.
 */
export class SearchList<Row extends { key: RowKey }> {
  /** Nothing before the first search. */
  list?: PageHelper<Row>
  /** What the list is for. */
  keyword = ''
  private open: (keyword: string) => PageHelper<Row>

  constructor(
    private owner: Owner,
    source: string | ((keyword: string) => PageHelper<Row>),
    toRows: (answer: never) => PageChunk<Row> = (rows) => rows,
  ) {
    this.open =
      typeof source === 'string' ? (keyword) => new PageHelper(owner, withQuery(source, { keyword }), toRows) : source
  }

  /** Resolves to whether the rows have come: without a word nothing happens. The same keyword is searched again. */
  async search(keyword: string) {
    if (!toKeyword(keyword).trim()) return false
    if (!this.list || keyword !== this.keyword) this.list = this.open(keyword)
    this.keyword = keyword
    const isLoaded = this.list.fetch()
    this.owner.change()
    return isLoaded
  }

  /** Forgets what was found. */
  clear() {
    this.list = undefined
    this.keyword = ''
    this.owner.change()
  }
}
