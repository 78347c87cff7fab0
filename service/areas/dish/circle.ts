import type { Answers, Call } from '../../call'
import { type Content, kinds, type Recipe } from '../../records'
import { communities, topicName, topicsFor } from '../../shared/communities'
import { contentsOf, isIn, publishedRecipes } from '../../shared/lookup'
import { has, type Mark, setMark } from '../../shared/marks'
import { contentRow } from '../../shared/rows'

/** For dishes. */
const IS_SHOW = 4

/** What members file under the circle; the sample content finds its place by its category, or anywhere. */
export function postsIn(call: Call, communityId: number) {
  const category = communities.find((one) => one.communityId === communityId)?.category
  const fits = (recipe: Recipe) => (category ? isIn(recipe, category) : recipe.contentId % 9 === communityId % 9)
  const recipes = publishedRecipes(call).filter((recipe) => recipe.communityId === communityId || fits(recipe))
  const ids = new Set(recipes.map(({ contentId }) => contentId))
  const dishes = contentsOf(call, kinds.dish).filter(
    (dish) => dish.communityId === communityId || (!dish.communityId && ids.has(dish.recipeId ?? 0)),
  )
  return [...dishes, ...recipes].sort((a, b) => b.createTime.localeCompare(a.createTime))
}

const heat = ({ likeNum, rewardNum }: Content) => likeNum + 10 * rewardNum

function circleFeed(call: Call) {
  const communityId = call.number('communityId')
  const communityName = topicName(communityId)
  const isForDishes = topicsFor(IS_SHOW).some((topic) => topic.communityId === communityId)
  return {
    isFollow: has(call, 'circle/follow', communityId),
    community: { communityId, name: communityName, isShow: isForDishes ? IS_SHOW : 3 },
    content: call.page(postsIn(call, communityId), (content) => ({
      ...contentRow(call, content),
      communityName,
      communityHotNum: heat(content),
    })),
  }
}

const TRIBE = 2

/** Circles and tribes have numbers of their own. */
const topicAt = (call: Call): [mark: Mark, id: number] =>
  call.number('type') === TRIBE ? ['tribe/follow', call.number('id')] : ['circle/follow', call.number('communityId')]

function follow(call: Call, isOn: boolean) {
  setMark(call, ...topicAt(call), isOn)
  return { isFollow: has(call, ...topicAt(call)) }
}

export const circleAnswers: Answers = {
  'GET /feed/getNewByCommunity': circleFeed,
  'GET /community/isFollow': (call) => ({ isFollow: has(call, ...topicAt(call)) }),
  'POST /client/followCommunity': (call) => follow(call, true),
  'POST /client/unFollowCommunity': (call) => follow(call, false),
}
