import type { ClientContentCount, CookClient, TimelineDish } from '@/view/pages/user/client/clientTypes'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, contentTypes } from '../../records'
import { getContents, getPublishedRecipes } from '../../shared/lookup'
import { toContentRow, toPublicProfile, toRecipeRow } from '../../shared/rows'
import { getRequestedMember } from './members'

/**
 * Functions that return the content for each tab of a profile, newest first. They return the content of all members,
 * which `getMemberContents` then filters.
 */
const contentGettersByTab = {
  recipe: getPublishedRecipes,
  dish: (call: ApiCall) => getContents(call, contentTypes.dish),
  questionAndAnswer: (call: ApiCall) =>
    [...getContents(call, contentTypes.question), ...getContents(call, contentTypes.answer)].sort((a, b) =>
      b.createTime.localeCompare(a.createTime),
    ),
}

function getMemberContents(call: ApiCall, kind: keyof typeof contentGettersByTab): Content[] {
  const { clientId } = getRequestedMember(call)
  return contentGettersByTab[kind](call).filter((work) => work.clientId === clientId)
}

const createProfileHandler = (kind: keyof typeof contentGettersByTab) => (call: ApiCall) => {
  const { point: totalPoint, nowLevel, ...member } = toPublicProfile(call, getRequestedMember(call))
  const page = call.paginate(getMemberContents(call, kind), (work) =>
    work.type === contentTypes.recipe ? toRecipeRow(call, work) : toContentRow(call, work),
  )
  return { cookClient: { ...member, point: { totalPoint, nowLevel }, [kind]: page } satisfies CookClient }
}

function getDishesByMonth(call: ApiCall) {
  const { count, data } = call.paginate(getMemberContents(call, 'dish'), (dish) => dish)
  const months = new Map<string, TimelineDish[]>()
  for (const dish of data) {
    const { contentId, coverImage, createTime } = dish
    const date = `${createTime.slice(0, 7)}-01 00:00:00`
    const courseId = (dish.type === contentTypes.dish && dish.courseId) || 0
    months.set(date, [...(months.get(date) ?? []), { contentId, courseId, coverImage }])
  }
  return { count, dish: Array.from(months, ([date, dish]) => ({ date, dish })) }
}

export const profileContentHandlers: RequestHandlers = {
  'GET /client/get': (call): ClientContentCount => ({
    recipeNum: getMemberContents(call, 'recipe').length,
    dishNum: getMemberContents(call, 'dish').length,
    questionAndAnswerNum: getMemberContents(call, 'questionAndAnswer').length,
  }),
  'GET /client/getRecipe': createProfileHandler('recipe'),
  'GET /client/getDish': createProfileHandler('dish'),
  'GET /client/getQuestionAndAnswer': createProfileHandler('questionAndAnswer'),
  'GET /client/getDishByMonthTimeline': getDishesByMonth,
}
