import { hidePublishTip } from '@/components/content/tipCountModel'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { sendToServer } from '@/core/http/requests'
import { sendOnce } from '@/core/page/sendOnce'
import { drafts } from '@/core/sending/useDraft'
import { type ActivityComponent, joinActivity } from './activity'
import { getOwnPostsPath } from './getOwnPostsPath'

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
interface DishJoinResult {
  dishContentId: number
  /** The entry in the activity. */
  activityComponent: Pick<ActivityComponent, 'activityContentId' | 'contentActivityComponentId'>
}

/**
 * Posts a dish with the request to `path`. Resolves to the response, or to undefined if that failed and the user has
 * seen an error message.
 */
async function postDish<Result>(path: string, dish: DishContent) {
  const sent = await sendOnce<Result>(path, dish, getOwnPostsPath('dishPage'))
  if (sent) hidePublishTip()
  return sent
}

/** Whether it's the same dish, maybe with changes: each uploaded picture has its own URL. */
const isSameDish = (one: DishContent, other: DishContent) =>
  one.image.length ? one.image.some((url) => other.image.includes(url)) : one.introduce === other.introduce

/**
 * Posts dishes, i.e. posts about something that the user has baked. If a request fails, the functions resolve to
 * undefined or false, and the user has seen an error message.
 */
export const dishEditModel = Models.createClass({
  /**
   * Posts a dish, or edits it if it has an id, and adds it to the tribe or activity if there is one. Resolves to the id
   * of the dish.
   */
  async publishDish(dish: DishPublishBody, { tribeId, activityContentId }: DishTarget = {}) {
    // If an earlier try has posted the dish, but couldn't add it to the tribe or activity, edit the posted dish.
    const draftName = `posted ${this.__controller.__url}`
    const posted = drafts.get<(DishContent & { contentId: number }) | null>(draftName, null)
    let contentId = dish.contentId ?? (posted && isSameDish(posted, dish) ? posted.contentId : 0)
    if (contentId) {
      if (!(await sendToServer('/dish/mod', { ...dish, contentId }))) return
    } else {
      const sent = await postDish<number>('/dish/add', dish)
      if (!sent) return
      contentId = sent.data
    }
    drafts.set(draftName, { ...dish, contentId })
    if (tribeId && !(await sendToServer('/tribe/addDish', { contentId, tribeId }))) return
    if (activityContentId && !(await joinActivity(activityContentId, contentId))) return
    drafts.discard(draftName)
    return contentId
  },

  /** Posts a dish and enters it in an activity with a single request. */
  async publishDishAndActivity(dish: DishPublishBody & { activityContentId: number }) {
    return (await postDish<DishJoinResult>('/dish/addAndJoinActivity', dish))?.data
  },

  /** Hands in a dish as homework for a course. */
  async publishDishToCourse(homework: DishContent & { educationCourseId: number }) {
    return Boolean(await postDish('/dish/addCourseContent', homework))
  },

  /** Asks the server to create a picture for sharing the dish. In the response, `data` is the URL of the picture. */
  fetchCard: (contentId: number) => http.post<string>('/content/makeShareCard', { contentId }),
})
export type dishEditModel = InstanceType<typeof dishEditModel>
