import { ask, tell } from '@/core/http/ask'
import { lasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'

interface KeywordRow {
  keyword: string
}

/** What is suggested to who is about to search, as the service sends it. */
export interface KeywordHistory {
  lastestSearch?: KeywordRow[] | null
  popularSearch?: KeywordRow[] | null
}

/** What can be searched for, and where the service keeps its keywords. */
const PATHS = {
  recipe: { fetch: '/keyword/detail', clear: '/keyword/clear' },
  course: { fetch: '/keyword/courseDetail', clear: '/keyword/clear' },
  goods: { fetch: '/item/keywordDetail', clear: '/item/clearKeyword' },
}

const LONGEST_HISTORY = 5

const wordsOf = (rows?: KeywordRow[] | null) => [...new Set(rows?.map(({ keyword }) => keyword))]

/** The keywords of one kind of search. */
export class Keywords {
  /** What the user has searched for, the latest first. */
  lastest: readonly string[] = []
  /** What everybody searches for. */
  popular: readonly string[] = []

  constructor(
    private owner: Owner,
    private kind: keyof typeof PATHS,
  ) {}

  async fetch() {
    const answer = await ask<KeywordHistory>(PATHS[this.kind].fetch)
    if (!answer) return
    this.popular = wordsOf(answer.popularSearch)
    this.setLastest(wordsOf(answer.lastestSearch))
  }

  /** Stands in for what the service will tell of this search. */
  add(keyword: string) {
    if (this.lastest.includes(keyword)) return
    const kept = this.lastest.length < LONGEST_HISTORY ? this.lastest : this.lastest.slice(0, -1)
    this.setLastest([keyword, ...kept])
  }

  async clear() {
    if (await tell(PATHS[this.kind].clear)) this.setLastest([])
  }

  private setLastest(keywords: readonly string[]) {
    this.lastest = keywords
    this.owner.change()
  }
}

/** The next search shows them at once. */
export const openKeywords = lasting((owner, kind) => new Keywords(owner, kind as keyof typeof PATHS))
