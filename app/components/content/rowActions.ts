import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/everywhere'
import type { RowKey } from '@/core/list/PageHelper'
import { type Rows, toggleRow } from '@/core/list/rows'
import { trackUnfollowEvent } from '@/core/session/trackUnfollowEvent'

/**
 * What a user does with a row of a list: the row shows it at once, with all others that are about the same content
 * or author, and goes back when the service refuses.
 */
export type RowAction = <Row extends AnyRow>(
  rows: Rows<Row>,
  key: RowKey,
  /** Of the content, or of the author to follow. */
  id: number | undefined,
) => Promise<boolean>

/** Answers below a recipe have marks of their own, the others have them among those of the viewer. */
export const MARKS = {
  likeNum: [['visitClient', 'likeNum'], ['isLike']],
  rewardNum: [['visitClient', 'rewardNum'], ['isReward']],
}

const mark =
  (name: 'likeNum' | 'rewardNum', path: string, waitsForAnswer = false): RowAction =>
  (rows, key, contentId) =>
    toggleRow(rows, key, {
      mark: ['visitClient', name],
      marks: MARKS[name],
      count: [name],
      subject: { contentId },
      waitsForAnswer,
      send: () => http.post(path, { contentId }),
    })

export const likeRow = mark('likeNum', '/content/like')
export const likeDishRow = mark('likeNum', '/dish/like')
export const likeAnswerRow = mark('likeNum', '/question/like', true)
/** A reward can't be taken back, so a second one must not look as if it could. */
export const rewardRow = mark('rewardNum', '/content/reward', true)

/** Users have the mark themselves, posts among the others of the viewer. */
const FOLLOW_MARKS = [['isFollow'], ['visitClient', 'isFollow']]

const follow =
  (mark: string[], count?: string[]): RowAction =>
  (rows, key, clientId = 0) =>
    toggleRow(rows, key, {
      mark,
      marks: FOLLOW_MARKS,
      answerMark: ['isFollow'],
      count,
      subject: { clientId },
      send(isFollowed) {
        const answer = http.post(isFollowed ? '/client/unfollow' : '/client/follow', { clientId })
        if (isFollowed) trackUnfollowEvent(clientId)
        return answer
      },
    })

export const followRow = follow(['isFollow'])
/** For a user's own record, which tells how many follow that user. */
export const followUser = follow(['isFollow'], ['followedNum'])
/** For rows that have this mark among the others of the viewer, as posts do. */
export const followAuthor = follow(['visitClient', 'isFollow'])
