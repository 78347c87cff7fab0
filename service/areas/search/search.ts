import type { ApiCall, RequestHandlers } from '../../apiCall'
import { contentTypes, type Recipe } from '../../records'
import { getSchoolCourses, toCourseRow } from '../../shared/courses'
import { filterByKeyword, findSimilar, getKeyword } from '../../shared/keyword'
import { getActiveMembers, getContents, getPublishedRecipes } from '../../shared/lookup'
import { getAuthorFields, toContentRow, toMemberRow, toRecipeRow } from '../../shared/rows'
import { addToSearchHistory } from './keywords'

const getAuthorName = (call: ApiCall, { clientId }: { clientId: number }) => getAuthorFields(call, clientId).clientName

const getSearchableText = ({ title, classify, material }: Recipe) =>
  [title, ...classify.map(({ classifyName }) => classifyName), ...material.map(({ name }) => name)].join()

/** Sorts recipes with the keyword in their title before those with the keyword in a category or ingredient. */
const findRecipesByKeyword = (call: ApiCall) => {
  const recipes = getPublishedRecipes(call)
  return [
    ...new Set([
      ...filterByKeyword(call, recipes, ({ title }) => title),
      ...filterByKeyword(call, recipes, getSearchableText),
    ]),
  ]
}

function searchRecipes(call: ApiCall) {
  const recipes = findRecipesByKeyword(call)
  const dishes = getContents(call, contentTypes.dish)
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
    ? filterByKeyword(call, getPublishedRecipes(call), (recipe) => getAuthorName(call, recipe))
    : recipes
}

function searchCourses(call: ApiCall) {
  const teacher = call.number('clientId')
  const courses = getSchoolCourses(call).filter(({ clientId }) => !teacher || clientId === teacher)
  return filterByKeyword(call, courses, (course) => course.title + course.summary + getAuthorName(call, course))
}

export const searchHandlers: RequestHandlers = {
  'GET /search/getMoreRecipe': (call) => {
    addToSearchHistory(call, 'recipe')
    return { search: { list: { recipe: call.paginate(searchRecipes(call), (recipe) => toRecipeRow(call, recipe)) } } }
  },
  'GET /search/getMoreQuestion': (call) => {
    // Only add submitted searches to the history, not those that the app sends for suggestions while the user types.
    // The app URL-encodes the keyword twice for submitted searches, and once for suggestions.
    if (call.text('keyword') !== getKeyword(call)) addToSearchHistory(call, 'recipe')
    const questions = getContents(call, contentTypes.question)
    const found = filterByKeyword(call, questions, ({ title, recipeId }) =>
      [title, call.state.contents.get(recipeId ?? 0)?.title].join(),
    )
    // Users who are about to ask a question often type a whole sentence, so fall back to similar questions if none
    // contains all the words.
    const shown = found.length ? found : findSimilar(call, questions, ({ title }) => title)
    return { search: { list: { question: call.paginate(shown, (question) => toContentRow(call, question)) } } }
  },
  'GET /search/getMoreCourse': (call) => {
    // Requests with a `pageSource` come from the results page of a recipe search, which also suggests courses. The
    // keyword is already in the history of recipe searches, so don't add it to that of course searches.
    if (!call.text('pageSource')) addToSearchHistory(call, 'course')
    return { search: { list: { course: call.paginate(searchCourses(call), (course) => toCourseRow(call, course)) } } }
  },
  'GET /search/getMoreClient': (call) => {
    const members = filterByKeyword(call, getActiveMembers(call.state), ({ name }) => name)
    return { search: { list: { client: call.paginate(members, (member) => toMemberRow(call, member)) } } }
  },
}
