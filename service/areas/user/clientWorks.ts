import type { ClientContentCount, CookClient, TimelineDish } from '@/view/pages/user/client/clientTypes'
import type { Answers, Call } from '../../call'
import { type Content, kinds } from '../../records'
import { contentsOf, publishedRecipes } from '../../shared/lookup'
import { contentRow, memberRecord, recipeRow } from '../../shared/rows'
import { memberAt } from './members'

/** What somebody has published, the newest first. */
const works = {
  recipe: publishedRecipes,
  dish: (call: Call) => contentsOf(call, kinds.dish),
  questionAndAnswer: (call: Call) =>
    [...contentsOf(call, kinds.question), ...contentsOf(call, kinds.answer)].sort((a, b) =>
      b.createTime.localeCompare(a.createTime),
    ),
}

function worksOf(call: Call, kind: keyof typeof works): Content[] {
  const { clientId } = memberAt(call)
  return works[kind](call).filter((work) => work.clientId === clientId)
}

/** The member's record with a page of the works. */
const cookClient = (kind: keyof typeof works) => (call: Call) => {
  const { point: totalPoint, nowLevel, ...member } = memberRecord(call, memberAt(call))
  const page = call.page(worksOf(call, kind), (work) =>
    work.type === kinds.recipe ? recipeRow(call, work) : contentRow(call, work),
  )
  return { cookClient: { ...member, point: { totalPoint, nowLevel }, [kind]: page } satisfies CookClient }
}

/** A page of the dishes, put into the months in which they were made. */
function dishesByMonth(call: Call) {
  const { count, data } = call.page(worksOf(call, 'dish'), (dish) => dish)
  const months = new Map<string, TimelineDish[]>()
  for (const dish of data) {
    const { contentId, coverImage, createTime } = dish
    const date = `${createTime.slice(0, 7)}-01 00:00:00`
    const courseId = (dish.type === kinds.dish && dish.courseId) || 0
    months.set(date, [...(months.get(date) ?? []), { contentId, courseId, coverImage }])
  }
  return { count, dish: Array.from(months, ([date, dish]) => ({ date, dish })) }
}

export const clientWorkAnswers: Answers = {
  'GET /client/get': (call): ClientContentCount => ({
    recipeNum: worksOf(call, 'recipe').length,
    dishNum: worksOf(call, 'dish').length,
    questionAndAnswerNum: worksOf(call, 'questionAndAnswer').length,
  }),
  'GET /client/getRecipe': cookClient('recipe'),
  'GET /client/getDish': cookClient('dish'),
  'GET /client/getQuestionAndAnswer': cookClient('questionAndAnswer'),
  'GET /client/getDishByMonthTimeline': dishesByMonth,
}
