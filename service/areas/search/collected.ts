import type { Answers, Call } from '../../call'
import { type Content, kinds } from '../../records'
import { isGuide } from '../../shared/courses'
import { matching } from '../../shared/keyword'
import { contentRow, recipeRow, visitorState } from '../../shared/rows'

const isOneOf =
  (...types: number[]) =>
  ({ type }: Content) =>
    types.includes(type)

/** What each tab of the favourites lists. */
const collected: Record<string, (content: Content) => boolean> = {
  recipe: isOneOf(kinds.recipe),
  collection: isOneOf(kinds.collection, kinds.videoSeries, kinds.menu),
  question: isOneOf(kinds.question, kinds.answer),
  article: (content) => content.type === kinds.article || isGuide(content),
}

const rowOf = (call: Call, content: Content) =>
  content.type === kinds.recipe ? recipeRow(call, content) : contentRow(call, content)

/** Gives the rows of one kind and the numbers of all. */
const search = (wanted: string) => (call: Call) => {
  call.requireLogin()
  const own = [...call.state.contents.values()].filter((content) => visitorState(call, content).collectNum)
  const found = matching(call, own, ({ title }) => title)
  const list = Object.entries(collected).map(([kind, belongs]) => {
    const contents = found.filter(belongs)
    return [kind, kind === wanted ? call.page(contents, (content) => rowOf(call, content)) : { count: contents.length }]
  })
  return { list: Object.fromEntries(list) }
}

export const collectedAnswers: Answers = {
  'GET /client/searchCollectRecipe': search('recipe'),
  'GET /client/searchCollectCollection': search('collection'),
  'GET /client/searchCollectQuestion': search('question'),
  'GET /client/searchCollectArticle': search('article'),
}
