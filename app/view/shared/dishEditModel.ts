import type { ContentRow, Page } from '@/components/content/contentItem'
import { endPublishTip } from '@/components/content/tipCountModel'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { type IsNew, type Sending, sendOnce } from '@/core/sending/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import { type ActivityComponent, findEntry, joinActivity } from './activity'
import { writtenOn } from './written'

interface DishWords {
  introduce: string
  /** The addresses of the stored pictures. */
  image: string[]
}

/** What a new dish says and shows. */
export interface DishPublishBody extends DishWords {
  title: string
  /** The recipe that it was made from; 0 for none. */
  parentContentId: number
  /** Its topic; 0 or absent for none. */
  communityId?: number
  /** Changes this dish in place of posting a new one. */
  contentId?: number
}

/** Where a new dish has to appear. */
interface Target {
  tribeId?: number
  activityContentId?: number
}

/** A new dish that takes part in an activity. */
export interface DishJoinResult {
  dishContentId: number
  /** Absent when the answer was lost and the activity doesn't show the dish yet. */
  activityComponent?: Pick<ActivityComponent, 'activityContentId' | 'contentActivityComponentId'>
}

/** A dish that stands already, found among the user's own. */
interface Standing<Result> {
  /** What its post would have answered. */
  toResult(row: ContentRow): Result | Promise<Result>
  /** What the service needs to change it. */
  toChanges(found: Result): object
  complete?: Sending<Result>['complete']
}

/**
 * Every stored picture has an address of its own: a dish that shows one of them is this one, whatever it says by now.
 * Words alone, such as a wish, may have been posted before.
 */
const isAbout =
  ({ introduce, image }: DishWords, isNew: IsNew) =>
  (row: ContentRow) =>
    row.image?.length
      ? row.image.some((url) => image.includes(url))
      : !image.length && row.introduce === introduce && isNew(row.createTime)

/** Finds a dish among what the user has posted last: null when it isn't there, nothing when that is unknown. */
async function findDish(dish: DishWords, isNew: IsNew) {
  const clientId = new loginClientModel().get().get('clientId')
  const answer = await ask.onTap<{ cookClient: { dish: Page<ContentRow> } }>('/client/getDish', { clientId })
  return answer && (answer.cookClient.dish.data.find(isAbout(dish, isNew)) ?? null)
}

/** Posts a dish, once. After a failure a call gives nothing, or false, and the user has read why. */
export const dishEditModel = Models.createClass({
  /** Gives the id of the new dish, once it is also in the tribe or the activity, if there is one. */
  async publishDish(dish: DishPublishBody, { tribeId, activityContentId }: Target = {}) {
    const { contentId } = dish
    if (contentId) return (await tell('/dish/mod', dish)) ? contentId : undefined
    const sent = await this.post<number>('/dish/add', dish, {
      toResult: (row) => row.contentId,
      toChanges: (found) => ({ ...dish, contentId: found }),
      complete: (posted) => {
        if (tribeId) return this.publishToTribe(posted, tribeId)
        return !activityContentId || joinActivity(activityContentId, posted)
      },
    })
    return sent?.data
  },

  /** Posts it and enters it in an activity. */
  async publishDishAndActivity(dish: DishPublishBody & { activityContentId: number }) {
    const sent = await this.post<DishJoinResult>('/dish/addAndJoinActivity', dish, {
      toResult: async ({ contentId }) => ({
        dishContentId: contentId,
        activityComponent: (await findEntry(dish.activityContentId, contentId)) ?? undefined,
      }),
      toChanges: ({ dishContentId }) => ({ ...dish, contentId: dishContentId }),
    })
    return sent?.data
  },

  /** Hands it in as homework. Gives whether that is done. */
  async publishDishToCourse(homework: DishWords & { educationCourseId: number }) {
    const sent = await this.post<Pick<ContentRow, 'contentId' | 'title'>>('/dish/addCourseContent', homework, {
      toResult: ({ contentId, title }) => ({ contentId, title }),
      toChanges: (found) => ({ ...homework, ...found, parentContentId: 0 }),
    })
    return Boolean(sent)
  },

  /** One that stands although its answer was lost is changed to what the user has written since. */
  async post<Result>(path: string, dish: DishWords, { toResult, toChanges, complete }: Standing<Result>) {
    const { id, isLeft } = writtenOn(this.__controller)
    const sent = await sendOnce<Result, DishWords>(`dish ${id}`, {
      words: dish,
      title: dish.introduce || '作品',
      isKept: true,
      send: () => http.post<Result>(path, dish),
      async find(isNew, words) {
        const row = await findDish(words, isNew)
        return row ? toResult(row) : row
      },
      revise: (found) => tell('/dish/mod', toChanges(found)),
      // Who finds an old dish in the form may have written the next one in its place.
      isSame: ({ image }) => !isLeft || image.some((url) => dish.image.includes(url)),
      complete,
    })
    if (sent) endPublishTip()
    return sent
  },

  /** Adds a posted dish to a tribe. */
  async publishToTribe(contentId: number, tribeId: number) {
    const sent = await sendOnce<unknown>(`dish ${contentId} in tribe ${tribeId}`, {
      isKept: true,
      send: () => http.post('/tribe/addDish', { contentId, tribeId }),
      async find() {
        const newest = { tribeId, sort: 'new', pageIndex: 0, pageSize: 10 }
        const dishes = await ask.onTap<Page<ContentRow> | null>('/tribe/getDish', newest)
        return dishes && (dishes.data.some((dish) => dish.contentId === contentId) || null)
      },
    })
    return Boolean(sent)
  },

  /** The answer's `data` is the address of a picture to share it with. */
  fetchCard: (contentId: number) => http.post<string>('/content/makeShareCard', { contentId }),
})
export type dishEditModel = InstanceType<typeof dishEditModel>
