import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/everywhere'
import { type Rows, toggleRow } from '@/core/list/rows'

/** What the service knows a circle or a tribe by. */
type TopicId = { communityId: string | null } | { id: string | null; type: number }

/** Follows a circle or a tribe, or ends that. */
export const followTopic = <Row extends AnyRow>(record: Rows<Row>, topic: string, id: TopicId) =>
  toggleRow(record, topic, {
    mark: ['isFollow'],
    subject: { topic },
    send: (isFollowed) => http.post(isFollowed ? '/client/unFollowCommunity' : '/client/followCommunity', id),
  })
