import type { TribeChief, TribeTalent } from '@/view/pages/dish/tribe/tribeTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { type Content, kinds } from '../../records'
import { contentsOf, isIn, ownContentAt, publishedRecipes, related } from '../../shared/lookup'
import { authorOf, contentRow } from '../../shared/rows'
import { hoursAgo } from '../../shared/time'
import { isReview } from './reviews'
import { ruleOf, toolsOf, tribes } from './tribes'

function tribeAt(call: Call) {
  const tribe = tribes.find(({ tribeId }) => tribeId === call.number('tribeId'))
  if (!tribe) throw new Refusal('部落不存在')
  return tribe
}

/** What members add to the tribe, and the sample recipes that fit it. */
function recipesIn(call: Call) {
  const { tribeId, categories } = tribeAt(call)
  return publishedRecipes(call).filter(
    (recipe) => recipe.tribeId === tribeId || categories.some((category) => isIn(recipe, category)),
  )
}

function dishesIn(call: Call) {
  const { tribeId } = tribeAt(call)
  const ids = new Set(recipesIn(call).map(({ contentId }) => contentId))
  return contentsOf(call, kinds.dish).filter((dish) =>
    dish.tribeId ? dish.tribeId === tribeId : ids.has(dish.recipeId ?? 0),
  )
}

const list = (find: (call: Call) => Content[]) => (call: Call) => {
  const contents = find(call)
  if (call.text('sort') === 'hot') contents.sort((a, b) => b.likeNum - a.likeNum)
  return call.page(contents, (content) => contentRow(call, content))
}

const GRAND_CHIEFS = 3
const CHIEFS = 12
const MONTH = 30 * 24

/** Every post counts, and every like that it gets. */
const pointsOf = (posts: Content[]) => posts.reduce((sum, { likeNum }) => sum + 10 + Math.round(likeNum / 10), 0)

function talents(call: Call): TribeTalent {
  const posts = [...dishesIn(call), ...recipesIn(call)]
  const postsOf = (clientId: number) => posts.filter((one) => one.clientId === clientId)
  const chiefs = [...new Set(posts.map(({ clientId }) => clientId))]
    .map((clientId): TribeChief => ({ ...authorOf(call, clientId), totalPoint: pointsOf(postsOf(clientId)) }))
    .sort((a, b) => b.totalPoint - a.totalPoint)
  const { clientId = 0, image: clientImage } = call.visitor ?? {}
  const own = postsOf(clientId)
  return {
    grandChiefs: chiefs.slice(0, GRAND_CHIEFS),
    littleChiefs: chiefs.slice(GRAND_CHIEFS, CHIEFS),
    allPoint: { ...(clientId && { clientId, clientImage }), totalPoint: pointsOf(own) },
    monthPoint: { totalPoint: pointsOf(own.filter(({ createTime }) => createTime > hoursAgo(MONTH))) },
  }
}

export const tribeAnswers: Answers = {
  'GET /tribe/get': (call) => {
    const tribe = tribeAt(call)
    const { tribeId, title } = tribe
    return { tribeId, title, clientName: call.visitor?.name, rule: ruleOf(tribe), artifact: toolsOf(tribe) }
  },
  'GET /tribe/getTalent': talents,
  'GET /tribe/getDish': list(dishesIn),
  'GET /tribe/getRecipe': list(recipesIn),
  'GET /tribe/getVideo': list((call) => related(contentsOf(call, kinds.video), tribeAt(call).title)),
  'GET /tribe/getTest': list((call) => contentsOf(call, kinds.article).filter(isReview)),
  'GET /tribe/getSchool': list((call) => contentsOf(call, kinds.article).filter((article) => !isReview(article))),

  'POST /tribe/addDish': (call) => {
    ownContentAt(call, kinds.dish).tribeId = tribeAt(call).tribeId
  },
  'POST /tribe/addRecipe': (call) => {
    ownContentAt(call, kinds.recipe).tribeId = tribeAt(call).tribeId
  },
}
