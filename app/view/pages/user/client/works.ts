import { type ContentItem, type ContentRow, type Page, toContentItem } from '@/components/content/contentItem'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import { loginState } from '@/core/session/loginState'
import { toImmutable } from '@/core/util/immutable'
import type { ClientContentCount, CookClient, DatedDish, TimelineDish } from './clientTypes'

export const NO_WORKS = toImmutable<ClientContentCount>({ recipeNum: 0, dishNum: 0, questionAndAnswerNum: 0 })

/** The kinds of works. */
const kinds = {
  recipe: { path: '/client/getRecipe', pageSize: 10, count: 'recipeNum' },
  dish: { path: '/client/getDish', pageSize: 12, count: 'dishNum' },
  questionAndAnswer: { path: '/client/getQuestionAndAnswer', pageSize: 10, count: 'questionAndAnswerNum' },
} as const
type WorkKind = keyof typeof kinds

function toWork(row: ContentRow, kind: WorkKind, clientId: number): ContentItem {
  const item = toContentItem(row, `${kind}${row.contentId}`)
  if (kind === 'questionAndAnswer') return { ...item, link: withQuery(item.link, { clientId }) }
  const isOwn = kind === 'recipe' && clientId === loginState.getClientId()
  return isOwn ? { ...item, editLink: `${item.link}/edit` } : item
}

/** A list of what the user has published. Each answer also tells about its author and how many works there are. */
export const listWorks = (
  owner: Owner,
  kind: WorkKind,
  clientId: number,
  onAnswer: (author: CookClient, count: Partial<ClientContentCount>) => void,
) =>
  new PageHelper<ContentItem>(
    owner,
    withQuery(kinds[kind].path, { clientId }),
    ({ cookClient }: { cookClient: CookClient }) => {
      const { data, count }: Page<ContentRow> = cookClient[kind] ?? { data: [], count: 0 }
      onAnswer(cookClient, { [kinds[kind].count]: count })
      return { data: data.map((row) => toWork(row, kind, clientId)), count }
    },
    { pageSize: kinds[kind].pageSize },
  )

interface Timeline {
  count: number
  /** Null when there are none. */
  dish: { date: string; dish: TimelineDish[] }[] | null
}

/** The user's dishes, each with its month. The service counts dishes where it skips to the next page, not months. */
export const listDishesByMonth = (owner: Owner, clientId: number) =>
  new PageHelper<DatedDish>(
    owner,
    withQuery('/client/getDishByMonthTimeline', { clientId }),
    ({ count, dish: months }: Timeline) => ({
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
