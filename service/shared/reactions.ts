import { type ApiCall, RequestError } from '../apiCall'
import { getRequestedContent } from './lookup'
import { addReward, getMarkedIds, hasMark, setMark, toggleReaction } from './marks'
import { countFollowers, getUserReactions } from './rows'

// These handlers are shared by the endpoints of several kinds of content, e.g. /recipe/like and /dish/like.

export function handleLike(call: ApiCall) {
  const content = getRequestedContent(call)
  toggleReaction(call, 'like', content)
  return { likeNum: content.likeNum, visitClient: getUserReactions(call, content) }
}

export function handleCollect(call: ApiCall) {
  const content = getRequestedContent(call)
  toggleReaction(call, 'collect', content)
  return { collectNum: content.collectNum, visitClient: getUserReactions(call, content) }
}

export function handleReward(call: ApiCall) {
  const content = getRequestedContent(call)
  addReward(call, content)
  return { rewardNum: content.rewardNum, visitClient: getUserReactions(call, content) }
}

export function handleFollow(call: ApiCall, isOn: boolean) {
  const clientId = call.number('clientId')
  if (clientId === call.member.clientId) throw new RequestError('不能关注自己哦')
  setMark(call, 'follow', clientId, isOn)
  return {
    isFollow: hasMark(call, 'follow', clientId),
    followNum: getMarkedIds(call, 'follow', clientId).length,
    followedNum: countFollowers(call, clientId),
  }
}
