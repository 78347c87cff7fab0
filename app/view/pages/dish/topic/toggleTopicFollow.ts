import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/mountedLists'
import { type RowStore, toggleRow } from '@/core/list/rows'

/** Request parameters that identify a circle (posts about one topic) or a tribe (a group of users). */
type TopicIdParams = { communityId: string | null } | { id: string | null; type: number }

/**
 * Follows or unfollows a circle (posts about one topic) or a tribe (a group of users). In the app, these are identified
 * by `topic`, e.g. "circle 31" or "tribe 7"; in requests, by `id`.
 */
export const toggleTopicFollow = <Row extends AnyRow>(record: RowStore<Row>, topic: string, id: TopicIdParams) =>
  toggleRow(record, topic, {
    statePath: ['isFollow'],
    subject: { topic },
    send: (isFollowed) => http.post(isFollowed ? '/client/unFollowCommunity' : '/client/followCommunity', id),
  })
