import type { ContentRow, LinkedRecipe, VisitorState } from '@/components/content/contentItem'
import type { BoundClient } from '@/view/pages/account/accountTypes'
import type { Client } from '@/view/pages/user/client/clientTypes'
import type { Call } from '../call'
import { type Content, kinds, type Member, type Recipe } from '../records'
import type { State } from '../state'
import { topicName } from './communities'
import { contentsOf, threadsBelow } from './lookup'
import { has, markedBy, whoDid } from './marks'
import { balance, earnings } from './wallet'

/** The author's part of a row. */
export function authorOf({ state }: { state: State }, clientId: number) {
  const author = state.members.get(clientId)
  return {
    clientId,
    clientName: author?.name ?? '已注销',
    clientImage: author?.image ?? '',
    isMaster: author?.isMaster ?? 0,
  }
}

export const visitorState = (call: Call, { contentId, clientId }: Content): VisitorState => ({
  likeNum: has(call, 'like', contentId),
  rewardNum: has(call, 'reward', contentId),
  collectNum: has(call, 'collect', contentId),
  isFollow: has(call, 'follow', clientId),
})

/** The recipe that a dish or a question belongs to. */
function linkedRecipe(call: Call, content: Content): LinkedRecipe | undefined {
  const recipe = 'recipeId' in content && call.state.contents.get(content.recipeId ?? 0)
  if (!recipe) return undefined
  const { contentId, title, coverImage: image, clientId } = recipe
  return { contentId, title, image, clientName: authorOf(call, clientId).clientName }
}

/** The number of the recipe's step that a question is about. */
function stepNum({ state }: { state: State }, content: Content) {
  if (content.type !== kinds.question || !content.stepId) return undefined
  const recipe = state.contents.get(content.recipeId ?? 0)
  const steps = recipe?.type === kinds.recipe ? recipe.step : []
  return steps.findIndex(({ contentRecipeStepId }) => contentRecipeStepId === content.stepId) + 1 || undefined
}

/** Any content as a row of a list. */
export function contentRow(call: Call, content: Content): ContentRow {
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
    ...authorOf(call, content.clientId),
    createTime: content.createTime,
    visitNum: content.visitNum,
    likeNum: content.likeNum,
    rewardNum: content.rewardNum,
    collectNum: content.collectNum,
    commentNum: threadsBelow(call, contentId).length,
    answerNum: contentsOf(call, kinds.answer).filter(({ questionId }) => questionId === contentId).length,
    isFollow: has(call, 'follow', content.clientId),
    visitClient: visitorState(call, content),
    recipe: linkedRecipe(call, content),
    recipeStepNums: stepNum(call, content),
    communityId,
    communityName: topicName(communityId),
  }
}

/** A recipe as a row that tells what is in it and how many have baked it. */
export const recipeRow = (call: Call, recipe: Recipe) => ({
  ...contentRow(call, recipe),
  material: recipe.material.map(({ name }) => ({ name })),
  dishNum: contentsOf(call, kinds.dish).filter(({ recipeId }) => recipeId === recipe.contentId).length,
})

const POINTS_OF_A_LEVEL = 500

/** What everybody sees of a member. */
export function memberRecord(call: Pick<Call, 'state' | 'visitor'>, member: Member) {
  const { clientId, name, image, sign, gender, createTime, isMaster } = member
  const owner = { state: call.state, member }
  const point = balance(owner, 'point')
  // Who spends Mulbo keeps the level.
  const earned = earnings(owner, 'point')
  const nowLevel = Math.floor(earned / POINTS_OF_A_LEVEL) + 1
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
    nextLevelPoint: point + nowLevel * POINTS_OF_A_LEVEL - earned,
    followNum: markedBy(call, 'follow', clientId).filter((id) => call.state.members.has(id)).length,
    followedNum: whoDid(call, 'follow', clientId).length,
    isFollow: has(call, 'follow', clientId),
  }
}

/** A member as a row of a list. */
export const memberRow = (call: Call, { clientId, name, image, isMaster }: Member) => ({
  clientId,
  name,
  image,
  isMaster,
  isFollow: has(call, 'follow', clientId),
})

/** The record of the logged-in member, as the session keeps it. */
export function ownRecord(state: State, member: Member): Client & BoundClient {
  const { phone, mail, address, binds } = member
  return {
    ...memberRecord({ state, visitor: member }, member),
    phone,
    mail,
    address,
    // Who has no phone came through another app.
    type: (!phone && binds[0]?.type) || 0,
    phoneBind: { phone },
    communityBind: binds.map(({ type, name }) => ({ type, name })),
  }
}
