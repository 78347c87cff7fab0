import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, contentTypes, type Recipe } from '../../records'
import { getContents, getPublishedRecipes, isInCategory } from '../../shared/lookup'
import { hasMark, type MarkType, setMark } from '../../shared/marks'
import { toContentRow } from '../../shared/rows'
import { categoryTopics, getSelectableTopics, getTopicName } from '../../shared/topics'

/** Value of `isShow` for topics that members can choose for a dish (a post about a finished bake). */
const DISH_TOPIC_KIND = 4

/**
 * Returns the posts in a circle (the page of a topic), newest first: those whose authors have chosen the topic, and
 * others from the topic's recipe category. Topics without a category show some arbitrary recipes.
 */
export function getCirclePosts(call: ApiCall, communityId: number) {
  const category = categoryTopics.find((one) => one.communityId === communityId)?.category
  const fits = (recipe: Recipe) =>
    category ? isInCategory(recipe, category) : recipe.contentId % 4 === communityId % 4
  const recipes = getPublishedRecipes(call).filter((recipe) => recipe.communityId === communityId || fits(recipe))
  const ids = new Set(recipes.map(({ contentId }) => contentId))
  const dishes = getContents(call, contentTypes.dish).filter(
    (dish) => dish.communityId === communityId || (!dish.communityId && ids.has(dish.recipeId ?? 0)),
  )
  return [...dishes, ...recipes].sort((a, b) => b.createTime.localeCompare(a.createTime))
}

const getPopularity = ({ likeNum, rewardNum }: Content) => likeNum + 10 * rewardNum

function getCircleFeed(call: ApiCall) {
  const communityId = call.number('communityId')
  const communityName = getTopicName(communityId)
  const isForDishes = getSelectableTopics(DISH_TOPIC_KIND).some((topic) => topic.communityId === communityId)
  return {
    isFollow: hasMark(call, 'circle/follow', communityId),
    community: { communityId, name: communityName, isShow: isForDishes ? DISH_TOPIC_KIND : 3 },
    content: call.paginate(getCirclePosts(call, communityId), (content) => ({
      ...toContentRow(call, content),
      communityName,
      communityHotNum: getPopularity(content),
    })),
  }
}

const TRIBE_TYPE = 2

/**
 * Returns the mark that's set while a member follows the requested circle (the page of a topic) or tribe (a group of
 * users). The two need different types of marks, because a circle and a tribe can have the same id.
 */
const getFollowMarkArgs = (call: ApiCall): [mark: MarkType, id: number] =>
  call.number('type') === TRIBE_TYPE
    ? ['tribe/follow', call.number('id')]
    : ['circle/follow', call.number('communityId')]

function setFollow(call: ApiCall, isOn: boolean) {
  setMark(call, ...getFollowMarkArgs(call), isOn)
  return { isFollow: hasMark(call, ...getFollowMarkArgs(call)) }
}

export const circleHandlers: RequestHandlers = {
  'GET /feed/getNewByCommunity': getCircleFeed,
  'GET /community/isFollow': (call) => ({ isFollow: hasMark(call, ...getFollowMarkArgs(call)) }),
  'POST /client/followCommunity': (call) => setFollow(call, true),
  'POST /client/unFollowCommunity': (call) => setFollow(call, false),
}
