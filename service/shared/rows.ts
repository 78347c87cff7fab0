import type { ContentRow, LinkedRecipe, VisitorState } from '@/components/content/contentItem'
import type { ClientWithBindings } from '@/view/pages/account/accountTypes'
import type { Client } from '@/view/pages/user/client/clientTypes'
import type { ApiCall } from '../apiCall'
import { type Content, contentTypes, type Member, type Recipe } from '../records'
import type { State } from '../state'
import { getContents, getTopLevelComments } from './lookup'
import { getMarkedIds, getMembersWithMark, hasMark } from './marks'
import { getTopicName } from './topics'
import { getBalance, getTotalEarnings } from './wallet'

/** Authors who have deleted their account are called "已注销" ("deleted"). */
export function getAuthorFields({ state }: { state: State }, clientId: number) {
  const author = state.members.get(clientId)
  return {
    clientId,
    clientName: author?.name ?? '已注销',
    clientImage: author?.image ?? '',
    isMaster: author?.isMaster ?? 0,
  }
}

export const getUserReactions = (call: ApiCall, { contentId, clientId }: Content): VisitorState => ({
  likeNum: hasMark(call, 'like', contentId),
  rewardNum: hasMark(call, 'reward', contentId),
  collectNum: hasMark(call, 'collect', contentId),
  isFollow: hasMark(call, 'follow', clientId),
})

/** The recipe that a dish was baked from, or that a question is about. */
function getLinkedRecipe(call: ApiCall, content: Content): LinkedRecipe | undefined {
  const recipe = 'recipeId' in content && call.state.contents.get(content.recipeId ?? 0)
  if (!recipe) return undefined
  const { contentId, title, coverImage: image, clientId } = recipe
  return { contentId, title, image, clientName: getAuthorFields(call, clientId).clientName }
}

/** Number of the recipe step that a question is about, counted from 1. */
function getQuestionStepNumber({ state }: { state: State }, content: Content) {
  if (content.type !== contentTypes.question || !content.stepId) return undefined
  const recipe = state.contents.get(content.recipeId ?? 0)
  const steps = recipe?.type === contentTypes.recipe ? recipe.step : []
  return steps.findIndex(({ contentRecipeStepId }) => contentRecipeStepId === content.stepId) + 1 || undefined
}

export function toContentRow(call: ApiCall, content: Content): ContentRow {
  const { contentId, title, summary, image } = content
  const communityId = ('communityId' in content && content.communityId) || 0
  return {
    contentId,
    type: content.type,
    title,
    coverTitle: title,
    prefixTitle: '',
    coverSummary: summary,
    introduce: summary,
    coverImage: content.coverImage,
    image: 'images' in content && content.images ? content.images : [image],
    ...getAuthorFields(call, content.clientId),
    createTime: content.createTime,
    visitNum: content.visitNum,
    likeNum: content.likeNum,
    rewardNum: content.rewardNum,
    collectNum: content.collectNum,
    commentNum: getTopLevelComments(call, contentId).length,
    answerNum: getContents(call, contentTypes.answer).filter(({ questionId }) => questionId === contentId).length,
    isFollow: hasMark(call, 'follow', content.clientId),
    visitClient: getUserReactions(call, content),
    recipe: getLinkedRecipe(call, content),
    recipeStepNums: getQuestionStepNumber(call, content),
    communityId,
    communityName: getTopicName(communityId),
  }
}

export const toRecipeRow = (call: ApiCall, recipe: Recipe) => ({
  ...toContentRow(call, recipe),
  material: recipe.material.map(({ name }) => ({ name })),
  dishNum: getContents(call, contentTypes.dish).filter(({ recipeId }) => recipeId === recipe.contentId).length,
})

/** Experts have thousands of followers, most of whom aren't among the sample members. */
export const countFollowers = ({ state }: { state: State }, clientId: number) =>
  getMembersWithMark({ state }, 'follow', clientId).length +
  (state.members.get(clientId)?.isMaster ? (clientId * 7919) % 9000 : 0)

const POINTS_PER_LEVEL = 500

export function toPublicProfile(call: Pick<ApiCall, 'state' | 'visitor'>, member: Member) {
  const { clientId, name, image, sign, gender, createTime, isMaster } = member
  const owner = { state: call.state, member }
  const point = getBalance(owner, 'point')
  // The level depends on all points ever earned, so that members keep it when they spend points.
  const earned = getTotalEarnings(owner, 'point')
  const nowLevel = Math.floor(earned / POINTS_PER_LEVEL) + 1
  return {
    clientId,
    name,
    image,
    sign,
    gender,
    createTime,
    isMaster,
    point,
    nowLevel,
    nextLevelPoint: point + nowLevel * POINTS_PER_LEVEL - earned,
    followNum: getMarkedIds(call, 'follow', clientId).filter((id) => call.state.members.has(id)).length,
    followedNum: countFollowers(call, clientId),
    isFollow: hasMark(call, 'follow', clientId),
  }
}

export const toMemberRow = (call: ApiCall, { clientId, name, image, isMaster }: Member) => ({
  clientId,
  name,
  image,
  isMaster,
  isFollow: hasMark(call, 'follow', clientId),
})

/** The full record of the logged-in member, including private fields. The app keeps it in its session. */
export function toOwnProfile(state: State, member: Member): Client & ClientWithBindings {
  const { phone, mail, address, socialLogins } = member
  return {
    ...toPublicProfile({ state, visitor: member }, member),
    phone,
    mail,
    address,
    // Members without a phone number must have registered with QQ (1) or WeChat (2).
    type: (!phone && socialLogins[0]?.type) || 0,
    phoneBind: { phone },
    communityBind: socialLogins.map(({ type, name }) => ({ type, name })),
  }
}
