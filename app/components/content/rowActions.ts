import { trackUnfollowEvent } from '@/core/errors/trackUnfollowEvent'
import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { type AnyRow, type Rows, toggleRow } from '@/core/list/rows'

/** What a user does with a row of a list: the row shows it at once, and goes back when the service refuses. */
export type RowAction = <Row extends AnyRow>(
  rows: Rows<Row>,
  key: RowKey,
  /** Of the content, or of the author to follow. */
  id: number | undefined,
  change: () => void,
) => Promise<boolean>

const mark =
  (name: 'likeNum' | 'rewardNum', path: string, waitsForAnswer = false): RowAction =>
  (rows, key, contentId, change) =>
    toggleRow(rows, key, {
      mark: ['visitClient', name],
      count: [name],
      waitsForAnswer,
      send: () => http.post(path, { contentId }),
      change,
    })

export const likeRow = mark('likeNum', '/content/like')
export const likeDishRow = mark('likeNum', '/dish/like')
export const likeAnswerRow = mark('likeNum', '/question/like', true)
/** A reward can't be taken back, so a second one must not look as if it could. */
export const rewardRow = mark('rewardNum', '/content/reward', true)

const follow =
  (mark: string[], count?: string[]): RowAction =>
  (rows, key, clientId = 0, change) =>
    toggleRow(rows, key, {
      mark,
      answerMark: ['isFollow'],
      count,
      send(isFollowed) {
        const answer = http.post(isFollowed ? '/client/unfollow' : '/client/follow', { clientId })
        if (isFollowed) trackUnfollowEvent(clientId)
        return answer
      },
      change,
    })

export const followRow = follow(['isFollow'])
/** For a user's own record, which tells how many follow that user. */
export const followUser = follow(['isFollow'], ['followedNum'])
/** For rows that have this mark among the others of the viewer, as posts do. */
export const followAuthor = follow(['visitClient', 'isFollow'])
