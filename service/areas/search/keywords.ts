import type { KeywordHistory } from '@/view/pages/search/KeywordSuggestions'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { getKeyword } from '../../shared/keyword'
import { createStateGetter } from '../../stateGetters'

/** Each kind of search has its own history and popular keywords. */
type SearchKind = 'recipe' | 'course' | 'goods'

const popularKeywords: Record<SearchKind, string[]> = {
  recipe: ['戚风蛋糕', '抹茶', '巴斯克', '可颂', '草莓', '早餐', '广式月饼', '贝果'],
  course: ['戚风', '裱花', '面包', '月饼', '披萨'],
  goods: ['模具', '黄油', '烤箱', '裱花嘴', '面粉'],
}

interface SavedSearch {
  kind: SearchKind
  clientId: number
  keyword: string
}

const HISTORY_LENGTH = 8

const getAllSavedSearches = createStateGetter((): SavedSearch[] => [])

/** All guests share one search history. */
const createOwnSearchFilter =
  ({ visitor }: ApiCall, kind: SearchKind) =>
  (search: SavedSearch) =>
    search.kind === kind && search.clientId === (visitor?.clientId ?? 0)

/** Ignores requests that load further pages of a search. */
export function addToSearchHistory(call: ApiCall, kind: SearchKind) {
  const keyword = getKeyword(call).trim()
  if (!keyword || call.number('pageIndex')) return
  removeSearches(call, (search) => createOwnSearchFilter(call, kind)(search) && search.keyword === keyword)
  getAllSavedSearches(call).unshift({ kind, clientId: call.visitor?.clientId ?? 0, keyword })
}

function removeSearches(call: ApiCall, isGone: (search: SavedSearch) => boolean) {
  const all = getAllSavedSearches(call)
  all.splice(0, all.length, ...all.filter((search) => !isGone(search)))
}

const createHistoryHandler =
  (kind: SearchKind) =>
  (call: ApiCall): KeywordHistory => ({
    lastestSearch: getAllSavedSearches(call)
      .filter(createOwnSearchFilter(call, kind))
      .slice(0, HISTORY_LENGTH)
      .map(({ keyword }) => ({ keyword })),
    popularSearch: popularKeywords[kind].map((keyword) => ({ keyword })),
  })

export const keywordHandlers: RequestHandlers = {
  'GET /keyword/detail': createHistoryHandler('recipe'),
  'GET /keyword/courseDetail': createHistoryHandler('course'),
  // This request clears two histories at once: the searches for recipes and those for courses.
  'POST /keyword/clear': (call) => {
    for (const kind of ['recipe', 'course'] as const) removeSearches(call, createOwnSearchFilter(call, kind))
  },
  'GET /item/keywordDetail': createHistoryHandler('goods'),
  'POST /item/clearKeyword': (call) => removeSearches(call, createOwnSearchFilter(call, 'goods')),
}
