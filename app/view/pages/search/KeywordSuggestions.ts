import { fetchData, sendToServer } from '@/core/http/requests'
import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter } from '@/core/list/sharedState'

interface KeywordRow {
  keyword: string
}

/** Keywords to suggest on a search page, as the server sends them. */
export interface KeywordHistory {
  lastestSearch?: KeywordRow[] | null
  popularSearch?: KeywordRow[] | null
}

const KEYWORD_PATHS = {
  recipe: { fetch: '/keyword/detail', clear: '/keyword/clear' },
  course: { fetch: '/keyword/courseDetail', clear: '/keyword/clear' },
  goods: { fetch: '/item/keywordDetail', clear: '/item/clearKeyword' },
}

/** Maximum number of keywords in the history, unless the server has sent more. */
const MAX_HISTORY_LENGTH = 5

const getUniqueKeywords = (rows?: KeywordRow[] | null) => [...new Set(rows?.map(({ keyword }) => keyword))]

/** Keywords to suggest on a search page: recent and popular searches for recipes, courses or goods. */
export class KeywordSuggestions {
  /** The user's recent searches, newest first. */
  latest: readonly string[] = []
  /** The most frequent searches of all users. */
  popular: readonly string[] = []

  constructor(
    private owner: ListOwner,
    private kind: keyof typeof KEYWORD_PATHS,
  ) {}

  async fetch() {
    const response = await fetchData<KeywordHistory>(KEYWORD_PATHS[this.kind].fetch)
    if (!response) return
    this.popular = getUniqueKeywords(response.popularSearch)
    this.setLatest(getUniqueKeywords(response.lastestSearch))
  }

  /**
   * Adds a keyword to the recent searches. No request is needed: the server saves each search itself, and returns the
   * keyword with the next `fetch`.
   */
  add(keyword: string) {
    if (this.latest.includes(keyword)) return
    const kept = this.latest.length < MAX_HISTORY_LENGTH ? this.latest : this.latest.slice(0, -1)
    this.setLatest([keyword, ...kept])
  }

  async clear() {
    if (await sendToServer(KEYWORD_PATHS[this.kind].clear)) this.setLatest([])
  }

  private setLatest(keywords: readonly string[]) {
    this.latest = keywords
    this.owner.change()
  }
}

/**
 * Returns the keywords to suggest for one kind of search, e.g. for courses. They stay in memory after the page has
 * closed, so that the next search page shows them immediately.
 */
export const getKeywordSuggestions = createSharedStateGetter(
  (owner, kind) => new KeywordSuggestions(owner, kind as keyof typeof KEYWORD_PATHS),
)
