import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/mountedLists'
import { type RowStore, toggleRow } from '@/core/list/rows'

/** Request parameters that identify a circle (`communityId`) or a tribe (`id` and `type`). */
type TopicIdParams = { communityId: string | null } | { id: string | null; type: number }

/** Follows or unfollows a circle or a tribe. `topic` is its key in the app, e.g. "circle 31" or "tribe 7". */
export const toggleTopicFollow = <Row extends AnyRow>(record: RowStore<Row>, topic: string, id: TopicIdParams) =>
  toggleRow(record, topic, {
    statePath: ['isFollow'],
    subject: { topic },
    send: (isFollowed) => http.post(isFollowed ? '/client/unFollowCommunity' : '/client/followCommunity', id),
  })
