import { ask } from '@/core/http/ask'

/** What the service knows a topic by. */
type Topic = { communityId: string | null } | { id: string | null; type: number }

/** Follows a circle or a tribe, or ends that. Gives whether the visitor follows it now. */
export async function followTopic(topic: Topic, isFollowed?: boolean) {
  const path = isFollowed ? '/client/unFollowCommunity' : '/client/followCommunity'
  const answer = await ask.post<{ isFollow: number }>(path, topic)
  return answer ? Boolean(answer.isFollow) : isFollowed
}
