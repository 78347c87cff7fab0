import { withQuery } from '@/core/router/url'
import { type PageChunk, PageHelper, type RowKey } from './PageHelper'
import type { ListOwner } from './rows'

/**
 * Removes single quotes, which the server rejects. Chinese input methods insert them between syllables while the user
 * is typing.
 */
export const removeQuotes = (text: string) => text.replaceAll("'", '')

/**
 * Search results, loaded page by page. Each keyword gets its own list, so that a late response for an earlier keyword
 * can't add rows to the current results:
 *
 *     this.results = new SearchList(this, '/search/getMoreClient', toRows)
 *
 * Instead of the path, you can pass a function that gets the keyword and returns the list for it.
 */
export class SearchList<Row extends { key: RowKey }> {
  /** The results for `keyword`. Undefined before the first search. */
  list?: PageHelper<Row>
  keyword = ''
  private createList: (keyword: string) => PageHelper<Row>

  constructor(
    private owner: ListOwner,
    source: string | ((keyword: string) => PageHelper<Row>),
    toRows: (answer: never) => PageChunk<Row> = (rows) => rows,
  ) {
    this.createList =
      typeof source === 'string' ? (keyword) => new PageHelper(owner, withQuery(source, { keyword }), toRows) : source
  }

  async search(keyword: string) {
    if (!removeQuotes(keyword).trim()) return false
    if (!this.list || keyword !== this.keyword) this.list = this.createList(keyword)
    this.keyword = keyword
    const isLoaded = this.list.fetch()
    this.owner.change()
    return isLoaded
  }

  clear() {
    this.list = undefined
    this.keyword = ''
    this.owner.change()
  }
}
