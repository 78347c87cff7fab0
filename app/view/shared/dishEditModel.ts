import { type ContentRow, getPageRows, type PaginatedResponse } from '@/components/content/contentItem'
import { hidePublishTip } from '@/components/content/tipCountModel'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData, sendToServer } from '@/core/http/requests'
import { type RecordTimeCheck, type SendOptions, sendOnce } from '@/core/sending/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import { type ActivityComponent, findOwnEntry, joinActivity } from './activity'
import { getPostDraft } from './postDraft'

interface DishContent {
  introduce: string
  /** URLs of the uploaded pictures. */
  image: string[]
}

/** Request body for posting or editing a dish, i.e. a post about something that the user has baked. */
export interface DishPublishBody extends DishContent {
  title: string
  /** Id of the recipe that the dish was made from; 0 if there is none. */
  parentContentId: number
  /** Id of the topic that the user has chosen for the dish; 0 or undefined if there is none. */
  communityId?: number
  /** Id of the dish to edit; undefined for a new dish. */
  contentId?: number
}

/** The tribe (a group of users) or the activity (e.g. a contest) to which a new dish is added. */
interface DishTarget {
  tribeId?: number
  activityContentId?: number
}

/** Response when a dish is posted and entered in an activity with the same request. */
export interface DishJoinResult {
  dishContentId: number
  /** The entry in the activity. Undefined if the response was lost and the activity doesn't list the dish yet. */
  activityComponent?: Pick<ActivityComponent, 'activityContentId' | 'contentActivityComponentId'>
}

/** What `sendOnce` does if the server has posted a dish, but its response was lost, and the user tries again. */
interface LostResponseHandlers<Result> {
  /**
   * Returns the data that the lost response contained. `row` is the posted dish, from the list of the user's dishes.
   */
  toResult(row: ContentRow): Result | Promise<Result>
  /** Returns the request body that updates the posted dish with the text and pictures of the new attempt. */
  toChanges(found: Result): object
  complete?: SendOptions<Result>['complete']
}

/**
 * Returns a function that checks whether a row from the list of the user's dishes is the dish with this text and these
 * pictures. One picture in common is enough, since each uploaded picture has a unique URL. Dishes without pictures must
 * have the same text and be new: the user may have posted the same text before.
 */
const createDishMatcher =
  ({ introduce, image }: DishContent, isNew: RecordTimeCheck) =>
  (row: ContentRow) =>
    row.image?.length
      ? row.image.some((url) => image.includes(url))
      : !image.length && row.introduce?.trim() === introduce.trim() && isNew(row.createTime)

/**
 * Checks whether a dish was posted although the response was lost, by looking for it among the user's latest dishes.
 * Resolves to null if it isn't there, and to undefined if the request failed.
 */
async function findPostedDish(dish: DishContent, isNew: RecordTimeCheck) {
  const clientId = new loginClientModel().get().get('clientId')
  const response = await fetchData.onTap<{ cookClient?: { dish?: PaginatedResponse<ContentRow> } } | null>(
    '/client/getDish',
    { clientId, pageIndex: 0, pageSize: 10 },
  )
  return response && (getPageRows(response.cookClient?.dish).find(createDishMatcher(dish, isNew)) ?? null)
}

/**
 * Posts dishes, i.e. posts about something that the user has baked. Retries don't post a dish twice. If a request
 * fails, the functions resolve to undefined or false, and the user has seen an error message.
 */
export const dishEditModel = Models.createClass({
  /** Resolves to the id of the dish once it's posted, and added to the tribe or activity if there is one. */
  async publishDish(dish: DishPublishBody, { tribeId, activityContentId }: DishTarget = {}) {
    const { contentId } = dish
    if (contentId) return (await sendToServer('/dish/mod', dish)) ? contentId : undefined
    const sent = await this.postOnce<number>('/dish/add', dish, {
      toResult: (row) => row.contentId,
      toChanges: (found) => ({ ...dish, contentId: found }),
      complete: (posted) => {
        if (tribeId) return this.publishToTribe(posted, tribeId)
        return !activityContentId || joinActivity(activityContentId, posted)
      },
    })
    return sent?.data
  },

  /** Posts a dish and enters it in an activity with a single request. */
  async publishDishAndActivity(dish: DishPublishBody & { activityContentId: number }) {
    const sent = await this.postOnce<DishJoinResult>('/dish/addAndJoinActivity', dish, {
      toResult: async ({ contentId }) => ({
        dishContentId: contentId,
        activityComponent: (await findOwnEntry(dish.activityContentId, contentId)) ?? undefined,
      }),
      toChanges: ({ dishContentId }) => ({ ...dish, contentId: dishContentId }),
    })
    return sent?.data
  },

  /** Hands in a dish as homework for a course. */
  async publishDishToCourse(homework: DishContent & { educationCourseId: number }) {
    const sent = await this.postOnce<Pick<ContentRow, 'contentId' | 'title'>>('/dish/addCourseContent', homework, {
      toResult: ({ contentId, title }) => ({ contentId, title }),
      toChanges: (found) => ({ ...homework, ...found, parentContentId: 0 }),
    })
    return Boolean(sent)
  },

  /**
   * Posts a dish. If an earlier try has succeeded and only its response was lost, updates that dish with the current
   * text and pictures instead.
   */
  async postOnce<Result>(
    path: string,
    dish: DishContent,
    { toResult, toChanges, complete }: LostResponseHandlers<Result>,
  ) {
    const { id, isRestored } = getPostDraft(this.__controller)
    const sent = await sendOnce<Result, DishContent>(`dish ${id}`, {
      content: dish,
      title: dish.introduce || '作品',
      isKept: true,
      send: () => http.post<Result>(path, dish),
      async find(isNew, words) {
        const row = await findPostedDish(words, isNew)
        return row ? toResult(row) : row
      },
      revise: (found) => sendToServer('/dish/mod', toChanges(found)),
      // After a restart of the app, the form shows the old draft again, and the user may have turned it into another
      // dish. If the old and the new version have a picture in common, it's still the same dish.
      isOlderVersion: ({ image }) => !isRestored || image.some((url) => dish.image.includes(url)),
      complete,
    })
    if (sent) hidePublishTip()
    return sent
  },

  async publishToTribe(contentId: number, tribeId: number) {
    const sent = await sendOnce<unknown>(`dish ${contentId} in tribe ${tribeId}`, {
      isKept: true,
      send: () => http.post('/tribe/addDish', { contentId, tribeId }),
      async find() {
        const newest = { tribeId, sort: 'new', pageIndex: 0, pageSize: 10 }
        const dishes = await fetchData.onTap<PaginatedResponse<ContentRow> | null>('/tribe/getDish', newest)
        return dishes && (getPageRows(dishes).some((dish) => dish.contentId === contentId) || null)
      },
    })
    return Boolean(sent)
  },

  /** Asks the server to create a picture for sharing the dish. In the response, `data` is the URL of the picture. */
  fetchCard: (contentId: number) => http.post<string>('/content/makeShareCard', { contentId }),
})
export type dishEditModel = InstanceType<typeof dishEditModel>
