import type { ApiCall, RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { type Content, contentTypes, type Dish } from '../../records'
import { getContents } from '../../shared/lookup'
import { getMarkedIds } from '../../shared/marks'
import { toContentRow } from '../../shared/rows'
import { getCirclePosts } from './circle'

type LinkCard = [title: string, link: string, picture: Scene]

/** Rows of cards above the community feed. Each card links to a topic, a tribe (a group of users) or another page. */
const linkCardRows: LinkCard[][] = [
  [
    ['厨房话题', '/discoverCircle', ['pancakes', 'glass-of-milk']],
    ['蛋糕圈', '/bakingCircle/31', ['cake-berry', 'strawberry']],
    ['面包圈', '/bakingCircle/32', ['croissant', 'butter']],
    ['精选食谱', '/show/recommend', ['tart-lemon', 'kiwi-fruit']],
    ['吐司部落', '/tribe/1', ['bread', 'honey-pot']],
    ['达人动态', '/show/master', ['roll-matcha', 'teapot']],
    ['问答', '/questionAndAnswer', ['cookie', 'egg']],
  ],
]

const linkCardResponse = linkCardRows.map((cards, c) => ({
  categoryId: c + 1,
  item: cards.map(([title, link, picture], i) => ({
    categoryItemId: (c + 1) * 100 + i,
    title,
    link,
    image: getSceneUrl(picture, i + 40, 580, 340),
  })),
}))

const getNonHomeworkDishes = (call: ApiCall) => getContents(call, contentTypes.dish).filter(({ courseId }) => !courseId)

function paginateDishes(call: ApiCall, isWanted: (dish: Dish) => unknown = () => true) {
  return { content: call.paginate(getNonHomeworkDishes(call).filter(isWanted), (dish) => toContentRow(call, dish)) }
}

export const feedHandlers: RequestHandlers = {
  'GET /feed/getCategory': () => ({ category: linkCardResponse }),
  'GET /v2/feed/getFollow': (call) => {
    const followed = getMarkedIds(call, 'follow', call.member.clientId)
    return paginateDishes(call, ({ clientId }) => followed.includes(clientId))
  },
  'GET /feed/getNewRecipeDish': (call) => paginateDishes(call, ({ recipeId }) => recipeId),
  'GET /v2/feed/getNew': (call) => paginateDishes(call),
  'GET /v2/feed/getNewByCommunity': (call) => {
    const posts = new Set<Content>(getCirclePosts(call, call.number('communityId')))
    return paginateDishes(call, (dish) => posts.has(dish))
  },
  'GET /feed/getMasterNew': (call) =>
    paginateDishes(call, ({ clientId }) => call.state.members.get(clientId)?.isMaster),
  'GET /remind/getFactionMasterDynamic': () => undefined,
}
