import { http } from '@/core/http/http'
import type { AnyRow } from '@/core/list/mountedLists'
import type { RowKey } from '@/core/list/PageHelper'
import { type RowStore, toggleRow } from '@/core/list/rows'
import { trackUnfollowEvent } from '@/core/session/trackUnfollowEvent'

/**
 * Toggles a like, reward or follow on a row of a list. Rows about the same content or author in other lists
 * change, too. Most actions change the rows immediately, and change them back if the server rejects the request.
 * Resolves to true if the server accepted it.
 */
export type RowAction = <Row extends AnyRow>(
  rows: RowStore<Row>,
  key: RowKey,
  /** Id of the content to like or reward, or of the user to follow. */
  id: number | undefined,
) => Promise<boolean>

const createLikeOrRewardAction =
  (name: 'likeNum' | 'rewardNum', path: string, waitsForResponse = false): RowAction =>
  (rows, key, contentId) =>
    toggleRow(rows, key, {
      statePath: ['visitClient', name],
      countPath: [name],
      subject: { contentId },
      waitsForResponse,
      send: () => http.post(path, { contentId }),
    })

export const likeRow = createLikeOrRewardAction('likeNum', '/content/like')
export const likeRecipeRow = createLikeOrRewardAction('likeNum', '/recipe/like')
export const likeDishRow = createLikeOrRewardAction('likeNum', '/dish/like')
export const likeAnswerRow = createLikeOrRewardAction('likeNum', '/question/like', true)
/**
 * Changes the row only after the server has responded. Otherwise a second press would show the reward as undone,
 * although rewards can't be undone.
 */
export const rewardRow = createLikeOrRewardAction('rewardNum', '/content/reward', true)

/**
 * Paths to the field that tells whether the current user follows somebody. Rows of users have the first field, posts
 * the second.
 */
const FOLLOW_FIELD_PATHS = [['isFollow'], ['visitClient', 'isFollow']]

const createFollowAction =
  (mark: string[], count?: string[]): RowAction =>
  (rows, key, clientId = 0) =>
    toggleRow(rows, key, {
      statePath: mark,
      otherStatePaths: FOLLOW_FIELD_PATHS,
      countPath: count,
      subject: { clientId },
      send(isFollowed) {
        const answer = http.post(isFollowed ? '/client/unfollow' : '/client/follow', { clientId })
        if (isFollowed) trackUnfollowEvent(clientId)
        return answer
      },
    })

/** Follows or unfollows the user of a row with the field `isFollow`, e.g. in a list of users. */
export const followRowUser = createFollowAction(['isFollow'])
/** Follows or unfollows the user of a profile page, and updates the number of followers on that page. */
export const followProfileUser = createFollowAction(['isFollow'], ['followedNum'])
export const followAuthor = createFollowAction(['visitClient', 'isFollow'])
