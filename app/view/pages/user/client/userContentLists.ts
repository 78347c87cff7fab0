import {
  type ContentItem,
  type ContentRow,
  type PaginatedResponse,
  toContentItem,
} from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import { loginState } from '@/core/session/loginState'
import { toImmutable } from '@/core/util/immutable'
import type { ClientContentCount, CookClient, DatedDish, TimelineDish } from './clientTypes'

export const ZERO_COUNTS = toImmutable<ClientContentCount>({ recipeNum: 0, dishNum: 0, questionAndAnswerNum: 0 })

/** `count` is the field of `ClientContentCount` with the total number of entries. */
const userContentEndpoints = {
  recipe: { path: '/client/getRecipe', pageSize: 10, count: 'recipeNum' },
  dish: { path: '/client/getDish', pageSize: 12, count: 'dishNum' },
  questionAndAnswer: { path: '/client/getQuestionAndAnswer', pageSize: 10, count: 'questionAndAnswerNum' },
} as const
type UserContentKind = keyof typeof userContentEndpoints

function toUserContentItem(row: ContentRow, kind: UserContentKind, clientId: number): ContentItem {
  const item = toContentItem(row, `${kind}${row.contentId}`)
  if (kind === 'questionAndAnswer') return { ...item, link: withQuery(item.link, { clientId }) }
  const isOwn = kind === 'recipe' && clientId === loginState.getClientId()
  return isOwn ? { ...item, editLink: `${item.link}/edit` } : item
}

/** Each response also contains the user and the total number of entries, which are passed to `onResponse`. */
export const createUserContentList = (
  owner: ListOwner,
  kind: UserContentKind,
  clientId: number,
  onResponse: (author: CookClient, count: Partial<ClientContentCount>) => void,
) =>
  new PageHelper<ContentItem>(
    owner,
    withQuery(userContentEndpoints[kind].path, { clientId }),
    ({ cookClient }: { cookClient: CookClient }) => {
      // After the last entry, the server may leave out the list, and with it the total number.
      const { data = [], count }: Partial<PaginatedResponse<ContentRow>> = cookClient[kind] ?? {}
      onResponse(cookClient, count === undefined ? {} : { [userContentEndpoints[kind].count]: count })
      return { data: data.map((row) => toUserContentItem(row, kind, clientId)), count }
    },
    { pageSize: userContentEndpoints[kind].pageSize },
  )

interface DishesByMonthResponse {
  count: number
  /** Null if there are no dishes. */
  dish: { date: string; dish: TimelineDish[] }[] | null
}

/**
 * The rows are dishes, not months, because the server expects the number of loaded dishes as the offset of the next
 * page.
 */
export const createDishListWithMonths = (owner: ListOwner, clientId: number) =>
  new PageHelper<DatedDish>(
    owner,
    withQuery('/client/getDishByMonthTimeline', { clientId }),
    ({ count, dish: months }: DishesByMonthResponse) => ({
      count,
      data: (months ?? []).flatMap(({ date, dish: dishes }) =>
        dishes.map((dish) => ({
          ...dish,
          key: dish.contentId,
          link: `${dish.courseId > 0 ? '/universityDish/' : '/dish/'}${dish.contentId}`,
          date,
        })),
      ),
    }),
  )
