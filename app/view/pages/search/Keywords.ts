import { ask, tell } from '@/core/http/ask'
import { onUserLeave } from '@/core/session/userState'

interface KeywordRow {
  keyword: string
}

/** What is suggested to who is about to search, as the service sends it. */
export interface KeywordHistory {
  lastestSearch?: KeywordRow[] | null
  popularSearch?: KeywordRow[] | null
}

const LONGEST_HISTORY = 5

const wordsOf = (rows?: KeywordRow[] | null) => [...new Set(rows?.map(({ keyword }) => keyword))]

/** The keywords of one kind of search. They outlive their screen, so that the next one shows them at once. */
export class Keywords {
  /** What the user has searched for, the latest first. */
  lastest: readonly string[] = []
  /** What everybody searches for. */
  popular: readonly string[] = []

  constructor(private paths: { fetch: string; clear: string }) {
    onUserLeave(() => {
      this.lastest = []
    })
  }

  async fetch() {
    const answer = await ask<KeywordHistory>(this.paths.fetch)
    if (!answer) return
    this.lastest = wordsOf(answer.lastestSearch)
    this.popular = wordsOf(answer.popularSearch)
  }

  /** Stands in for what the service will tell of this search. */
  add(keyword: string) {
    if (this.lastest.includes(keyword)) return
    const kept = this.lastest.length < LONGEST_HISTORY ? this.lastest : this.lastest.slice(0, -1)
    this.lastest = [keyword, ...kept]
  }

  async clear() {
    if (await tell(this.paths.clear)) this.lastest = []
  }
}
