import type { TribeChief, TribeTalent } from '@/view/pages/dish/tribe/tribeTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { type Content, contentTypes } from '../../records'
import {
  getContents,
  getPublishedRecipes,
  getRequestedOwnContent,
  isInCategory,
  sortBySimilarity,
} from '../../shared/lookup'
import { getAuthorFields, toContentRow } from '../../shared/rows'
import { formatHoursAgo } from '../../shared/time'
import { isReview } from './toolReviews'
import { createRulesHtml, toToolRows, tribes } from './tribes'

function getRequestedTribe(call: ApiCall) {
  const tribe = tribes.find(({ tribeId }) => tribeId === call.number('tribeId'))
  if (!tribe) throw new RequestError('部落不存在')
  return tribe
}

function getTribeRecipes(call: ApiCall) {
  const { tribeId, categories } = getRequestedTribe(call)
  return getPublishedRecipes(call).filter(
    (recipe) => recipe.tribeId === tribeId || categories.some((category) => isInCategory(recipe, category)),
  )
}

function getTribeDishes(call: ApiCall) {
  const { tribeId } = getRequestedTribe(call)
  const ids = new Set(getTribeRecipes(call).map(({ contentId }) => contentId))
  return getContents(call, contentTypes.dish).filter((dish) =>
    dish.tribeId ? dish.tribeId === tribeId : ids.has(dish.recipeId ?? 0),
  )
}

const createListHandler = (find: (call: ApiCall) => Content[]) => (call: ApiCall) => {
  const contents = find(call)
  if (call.text('sort') === 'hot') contents.sort((a, b) => b.likeNum - a.likeNum)
  return call.paginate(contents, (content) => toContentRow(call, content))
}

const GRAND_CHIEF_COUNT = 3
const CHIEF_COUNT = 12
const HOURS_PER_MONTH = 30 * 24

const calculatePoints = (posts: Content[]) => posts.reduce((sum, { likeNum }) => sum + 10 + Math.round(likeNum / 10), 0)

function getTribeRanking(call: ApiCall): TribeTalent {
  const posts = [...getTribeDishes(call), ...getTribeRecipes(call)]
  const postsOf = (clientId: number) => posts.filter((one) => one.clientId === clientId)
  const chiefs = [...new Set(posts.map(({ clientId }) => clientId))]
    .map(
      (clientId): TribeChief => ({
        ...getAuthorFields(call, clientId),
        totalPoint: calculatePoints(postsOf(clientId)),
      }),
    )
    .sort((a, b) => b.totalPoint - a.totalPoint)
  const { clientId = 0, image: clientImage } = call.visitor ?? {}
  const own = postsOf(clientId)
  return {
    grandChiefs: chiefs.slice(0, GRAND_CHIEF_COUNT),
    littleChiefs: chiefs.slice(GRAND_CHIEF_COUNT, CHIEF_COUNT),
    allPoint: { ...(clientId && { clientId, clientImage }), totalPoint: calculatePoints(own) },
    monthPoint: {
      totalPoint: calculatePoints(own.filter(({ createTime }) => createTime > formatHoursAgo(HOURS_PER_MONTH))),
    },
  }
}

export const tribeHandlers: RequestHandlers = {
  'GET /tribe/get': (call) => {
    const tribe = getRequestedTribe(call)
    const { tribeId, title } = tribe
    return { tribeId, title, clientName: call.visitor?.name, rule: createRulesHtml(tribe), artifact: toToolRows(tribe) }
  },
  'GET /tribe/getTalent': getTribeRanking,
  'GET /tribe/getDish': createListHandler(getTribeDishes),
  'GET /tribe/getRecipe': createListHandler(getTribeRecipes),
  'GET /tribe/getVideo': createListHandler((call) =>
    sortBySimilarity(getContents(call, contentTypes.video), getRequestedTribe(call).title),
  ),
  'GET /tribe/getTest': createListHandler((call) => getContents(call, contentTypes.article).filter(isReview)),
  'GET /tribe/getSchool': createListHandler((call) =>
    getContents(call, contentTypes.article).filter((article) => !isReview(article)),
  ),

  'POST /tribe/addDish': (call) => {
    getRequestedOwnContent(call, contentTypes.dish).tribeId = getRequestedTribe(call).tribeId
  },
  'POST /tribe/addRecipe': (call) => {
    getRequestedOwnContent(call, contentTypes.recipe).tribeId = getRequestedTribe(call).tribeId
  },
}
