import type { Answers, Call } from '../../call'
import { kinds, type Recipe } from '../../records'
import { courseItem, schoolCourses } from '../../shared/courses'
import { keywordOf, matching, similar } from '../../shared/keyword'
import { contentsOf, membersIn, publishedRecipes } from '../../shared/lookup'
import { authorOf, contentRow, memberRow, recipeRow } from '../../shared/rows'
import { remember } from './keywords'

const authorName = (call: Call, { clientId }: { clientId: number }) => authorOf(call, clientId).clientName

const wordsOf = ({ title, classify, material }: Recipe) =>
  [title, ...classify.map(({ classifyName }) => classifyName), ...material.map(({ name }) => name)].join()

/** Recipes with the keyword in their name come before those that have it among their ingredients. */
const recipesFor = (call: Call) => {
  const recipes = publishedRecipes(call)
  return [...new Set([...matching(call, recipes, ({ title }) => title), ...matching(call, recipes, wordsOf)])]
}

function searchRecipes(call: Call) {
  const recipes = recipesFor(call)
  const dishes = contentsOf(call, kinds.dish)
  const dishNum = ({ contentId }: Recipe) => dishes.filter(({ recipeId }) => recipeId === contentId).length
  switch (call.text('sort')) {
    case 'dishNum':
      return recipes.sort((a, b) => dishNum(b) - dishNum(a))
    case 'master':
      return recipes.filter(({ clientId }) => call.state.members.get(clientId)?.isMaster)
    case 'client':
      return recipes.filter(({ clientId }) => clientId === call.number('clientId'))
  }
  return call.text('listMode') === 'clientname'
    ? matching(call, publishedRecipes(call), (recipe) => authorName(call, recipe))
    : recipes
}

/** The courses with the keyword in their title, or those of one teacher. */
function searchCourses(call: Call) {
  const teacher = call.number('clientId')
  const courses = schoolCourses(call).filter(({ clientId }) => !teacher || clientId === teacher)
  return matching(call, courses, (course) => course.title + course.summary + authorName(call, course))
}

export const searchAnswers: Answers = {
  'GET /search/getMoreRecipe': (call) => {
    remember(call, 'recipe')
    return { search: { list: { recipe: call.page(searchRecipes(call), (recipe) => recipeRow(call, recipe)) } } }
  },
  'GET /search/getMoreQuestion': (call) => {
    // While somebody types, the keyword comes without its second encoding: that is no search yet.
    if (call.text('keyword') !== keywordOf(call)) remember(call, 'recipe')
    const questions = contentsOf(call, kinds.question)
    const found = matching(call, questions, ({ title, recipeId }) =>
      [title, call.state.contents.get(recipeId ?? 0)?.title].join(),
    )
    // Who is about to ask searches with a whole sentence.
    const shown = found.length ? found : similar(call, questions, ({ title }) => title)
    return { search: { list: { question: call.page(shown, (question) => contentRow(call, question)) } } }
  },
  'GET /search/getMoreCourse': (call) => {
    // Searches for recipes ask for courses, too.
    if (!call.text('pageSource')) remember(call, 'course')
    return { search: { list: { course: call.page(searchCourses(call), (course) => courseItem(call, course)) } } }
  },
  'GET /search/getMoreClient': (call) => {
    const members = matching(call, membersIn(call.state), ({ name }) => name)
    return { search: { list: { client: call.page(members, (member) => memberRow(call, member)) } } }
  },
}
