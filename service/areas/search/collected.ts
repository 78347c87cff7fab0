import type { Answers, Call } from '../../call'
import { type Content, kinds } from '../../records'
import { matching } from '../../shared/keyword'
import { contentRow, recipeRow, visitorState } from '../../shared/rows'

/** The kinds of what a member has collected, with the types of content in them. */
const collected: Record<string, number[]> = {
  recipe: [kinds.recipe],
  collection: [kinds.collection, kinds.videoSeries],
  question: [kinds.question, kinds.answer],
  article: [kinds.article],
}

const rowOf = (call: Call, content: Content) =>
  content.type === kinds.recipe ? recipeRow(call, content) : contentRow(call, content)

/** Gives the rows of one kind and the numbers of all. */
const search = (wanted: string) => (call: Call) => {
  call.requireLogin()
  const own = [...call.state.contents.values()].filter((content) => visitorState(call, content).collectNum)
  const found = matching(call, own, ({ title }) => title)
  const list = Object.entries(collected).map(([kind, types]) => {
    const contents = found.filter(({ type }) => types.includes(type))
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
