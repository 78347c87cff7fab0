import type { Answers, Call } from '../../call'
import { scene } from '../../pictures/addresses'
import type { Scene } from '../../pictures/scenes'
import { type Content, type Dish, kinds } from '../../records'
import { contentsOf } from '../../shared/lookup'
import { markedBy } from '../../shared/marks'
import { contentRow } from '../../shared/rows'
import { postsIn } from './circle'

type Card = [title: string, link: string, picture: Scene]

/** What stands above the feed. */
const strips: Card[][] = [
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

const categories = strips.map((cards, c) => ({
  categoryId: c + 1,
  item: cards.map(([title, link, picture], i) => ({
    categoryItemId: (c + 1) * 100 + i,
    title,
    link,
    image: scene(picture, i + 40, 580, 340),
  })),
}))

/** What people have baked, without the homework of courses. */
const dishes = (call: Call) => contentsOf(call, kinds.dish).filter(({ courseId }) => !courseId)

function dishPage(call: Call, isWanted: (dish: Dish) => unknown = () => true) {
  return { content: call.page(dishes(call).filter(isWanted), (dish) => contentRow(call, dish)) }
}

export const feedAnswers: Answers = {
  'GET /feed/getCategory': () => ({ category: categories }),
  'GET /v2/feed/getFollow': (call) => {
    const followed = markedBy(call, 'follow', call.member.clientId)
    return dishPage(call, ({ clientId }) => followed.includes(clientId))
  },
  'GET /feed/getNewRecipeDish': (call) => dishPage(call, ({ recipeId }) => recipeId),
  'GET /v2/feed/getNew': (call) => dishPage(call),
  'GET /v2/feed/getNewByCommunity': (call) => {
    const posts = new Set<Content>(postsIn(call, call.number('communityId')))
    return dishPage(call, (dish) => posts.has(dish))
  },
  'GET /feed/getMasterNew': (call) => dishPage(call, ({ clientId }) => call.state.members.get(clientId)?.isMaster),
  'GET /remind/getFactionMasterDynamic': () => undefined,
}
