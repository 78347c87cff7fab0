import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, contentTypes } from '../../records'
import { isGuideVideo } from '../../shared/courses'
import { filterByKeyword } from '../../shared/keyword'
import { getUserReactions, toContentRow, toRecipeRow } from '../../shared/rows'

const createTypeFilter =
  (...types: number[]) =>
  ({ type }: Content) =>
    types.includes(type)

/** Filters for the four tabs of the search in the user's favorites. */
const favoriteFilters: Record<string, (content: Content) => boolean> = {
  recipe: createTypeFilter(contentTypes.recipe),
  collection: createTypeFilter(contentTypes.collection, contentTypes.videoSeries, contentTypes.menu),
  question: createTypeFilter(contentTypes.question, contentTypes.answer),
  article: (content) => content.type === contentTypes.article || isGuideVideo(content),
}

const toFavoriteRow = (call: ApiCall, content: Content) =>
  content.type === contentTypes.recipe ? toRecipeRow(call, content) : toContentRow(call, content)

/**
 * Returns a handler that searches the current member's favorites. The response has a page of rows for the requested
 * tab, and only the number of results for the other tabs.
 */
const createSearchHandler = (tab: string) => (call: ApiCall) => {
  call.requireLogin()
  const own = [...call.state.contents.values()].filter((content) => getUserReactions(call, content).collectNum)
  const found = filterByKeyword(call, own, ({ title }) => title)
  const list = Object.entries(favoriteFilters).map(([kind, belongs]) => {
    const contents = found.filter(belongs)
    return [
      kind,
      kind === tab ? call.paginate(contents, (content) => toFavoriteRow(call, content)) : { count: contents.length },
    ]
  })
  return { list: Object.fromEntries(list) }
}

export const favoriteSearchHandlers: RequestHandlers = {
  'GET /client/searchCollectRecipe': createSearchHandler('recipe'),
  'GET /client/searchCollectCollection': createSearchHandler('collection'),
  'GET /client/searchCollectQuestion': createSearchHandler('question'),
  'GET /client/searchCollectArticle': createSearchHandler('article'),
}
