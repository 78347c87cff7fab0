import { type Call, Refusal } from '../call'
import { contentAt } from './lookup'
import { has, markedBy, reward, setMark, toggle, whoDid } from './marks'
import { visitorState } from './rows'

// Many kinds of content have a path of their own for the same thing; these answer all of them.

export function like(call: Call) {
  const content = contentAt(call)
  toggle(call, 'like', content)
  return { likeNum: content.likeNum, visitClient: visitorState(call, content) }
}

export function collect(call: Call) {
  const content = contentAt(call)
  toggle(call, 'collect', content)
  return { collectNum: content.collectNum, visitClient: visitorState(call, content) }
}

export function rewardContent(call: Call) {
  const content = contentAt(call)
  reward(call, content)
  return { rewardNum: content.rewardNum, visitClient: visitorState(call, content) }
}

export function follow(call: Call, isOn: boolean) {
  const clientId = call.number('clientId')
  if (clientId === call.member.clientId) throw new Refusal('不能关注自己哦')
  setMark(call, 'follow', clientId, isOn)
  return {
    isFollow: has(call, 'follow', clientId),
    followNum: markedBy(call, 'follow', clientId).length,
    followedNum: whoDid(call, 'follow', clientId).length,
  }
}
