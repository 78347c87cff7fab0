import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/mountedLists'
import { type RowStore, toggleRow } from '@/core/list/rows'

/**
 * Request parameters that identify a circle, i.e. posts about one topic (`communityId`), or a tribe, i.e. a group of
 * users (`id` and `type`).
 */
type TopicIdParams = { communityId: string | null } | { id: string | null; type: number }

/**
 * Follows or unfollows a circle (topic) or a tribe (group of users). `topic` identifies it in the app, e.g. "circle 31"
 * or "tribe 7".
 */
export const toggleTopicFollow = <Row extends AnyRow>(record: RowStore<Row>, topic: string, id: TopicIdParams) =>
  toggleRow(record, topic, {
    statePath: ['isFollow'],
    subject: { topic },
    send: (isFollowed) => http.post(isFollowed ? '/client/unFollowCommunity' : '/client/followCommunity', id),
  })
