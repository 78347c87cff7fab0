import type { ContentRow, VisitorState } from '@/components/content/contentItem'
import type { SessionFields } from '@/core/session/loginClientModel'
import type { BoundClient } from '@/view/pages/account/accountTypes'
import type { Call } from './call'
import { has } from './marks'
import { type Content, kinds, type Member } from './records'

/** The author's part of a row. */
export function authorOf({ state }: Call, clientId: number) {
  const author = state.members.get(clientId)
  return {
    clientId,
    clientName: author?.name ?? '已注销',
    clientImage: author?.image ?? '',
    isMaster: author?.isMaster ?? 0,
  }
}

/** A recipe is collected by putting it into a list of one's own. */
const isInOwnMenu = ({ state, visitor }: Call, recipeId: number) =>
  [...state.contents.values()].some(
    (content) =>
      content.type === kinds.menu && content.clientId === visitor?.clientId && content.entries.includes(recipeId),
  )

export const visitorState = (call: Call, { contentId, type, clientId }: Content): VisitorState => ({
  likeNum: has(call, 'like', contentId),
  rewardNum: has(call, 'reward', contentId),
  collectNum: type === kinds.recipe ? Number(isInOwnMenu(call, contentId)) : has(call, 'collect', contentId),
  isFollow: has(call, 'follow', clientId),
})

/** Any content as a row of a list. */
export function contentRow(call: Call, content: Content): ContentRow {
  const { contentId, title, summary, image } = content
  return {
    contentId,
    type: content.type,
    title,
    coverTitle: title,
    prefixTitle: '',
    coverSummary: summary,
    introduce: summary,
    coverImage: content.coverImage,
    image: [image],
    ...authorOf(call, content.clientId),
    createTime: content.createTime,
    visitNum: content.visitNum,
    likeNum: content.likeNum,
    rewardNum: content.rewardNum,
    collectNum: content.collectNum,
    commentNum: call.state.comments.filter(({ rootContentId }) => rootContentId === contentId).length,
    isFollow: has(call, 'follow', content.clientId),
    visitClient: visitorState(call, content),
  }
}

/** The record of the logged-in member, as the session keeps it. */
export function ownRecord(member: Member): SessionFields & BoundClient {
  const { password, binds, ...record } = member
  return {
    ...record,
    type: binds[0]?.type ?? 0,
    phoneBind: { phone: member.phone },
    communityBind: binds.map(({ type, name }) => ({ type, name })),
  }
}
