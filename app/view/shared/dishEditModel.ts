import type { ContentRow, Page } from '@/components/content/contentItem'
import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'

/** What a new dish says and shows. */
export interface DishPublishBody {
  title: string
  introduce: string
  /** The addresses of the stored pictures. */
  image: string[]
  /** The recipe that it was made from; 0 for none. */
  parentContentId: number
  /** Its topic; 0 or absent for none. */
  communityId?: number
  /** Changes this dish in place of posting a new one. */
  contentId?: number
}

/** A new dish that takes part in an activity. */
export interface DishJoinResult {
  dishContentId: number
  /** Absent when it has turned out that the dish had been posted before. */
  activityComponent?: { activityContentId: number; contentActivityComponentId: number }
}

/** Every stored picture has an address of its own: a dish that shows one of them is this one, whatever it says by now. */
const isAbout =
  ({ introduce, image }: Pick<DishPublishBody, 'introduce' | 'image'>) =>
  (row: ContentRow) =>
    row.image?.length ? row.image.some((url) => image.includes(url)) : !image.length && row.introduce === introduce

/** Posts a dish. After a refusal a call gives nothing, or false, and the user has read why. */
export const dishEditModel = Models.createClass({
  /** No answer has come to a post, which may stand all the same. */
  isUnclear: false,

  /** Gives the id of the new dish. */
  publishDish(dish: DishPublishBody) {
    return this.post<number>('/dish/add', dish, (contentId) => contentId)
  },

  /** Posts it and enters it in an activity. */
  publishDishAndActivity(dish: DishPublishBody & { activityContentId: number }) {
    return this.post<DishJoinResult>('/dish/addAndJoinActivity', dish, (dishContentId) => ({ dishContentId }))
  },

  /** Posts a dish once: where it is unclear whether it stands already, the service is asked first. */
  async post<Result>(path: string, dish: DishPublishBody, toResult: (contentId: number) => Result) {
    if (this.isUnclear) {
      const posted = await this.fetchPosted()
      if (!posted) return
      const contentId = posted.find(isAbout(dish))?.contentId
      // The user may have changed it since.
      if (contentId) return (await tell('/dish/mod', { ...dish, contentId })) ? toResult(contentId) : undefined
    }
    return (await this.send<Result>(path, dish)).data
  },

  /** What the user has posted so far; nothing when that is unknown. */
  async fetchPosted() {
    const clientId = new loginClientModel().get().get('clientId')
    const answer = await ask.onTap<{ cookClient: { dish: Page<ContentRow> } }>('/client/getDish', { clientId })
    return answer?.cookClient.dish.data
  },

  async send<Result>(path: string, dish: object) {
    const answer = await http.post<Result>(path, dish)
    this.isUnclear ||= isUnanswered(answer)
    if (answer.code !== 0) message(answer.msg)
    return answer
  },

  /** Adds a posted dish to a tribe. */
  publishToTribe: (contentId: number, tribeId: number) => tell('/tribe/addDish', { contentId, tribeId }),

  /** The answer's `data` is the address of a picture to share it with. */
  fetchCard: (contentId: number) => http.post<string>('/content/makeShareCard', { contentId }),

  /** Hands it in as homework, also only once. Gives whether that is done. */
  async publishDishToCourse(homework: Pick<DishPublishBody, 'introduce' | 'image'> & { educationCourseId: number }) {
    if (this.isUnclear) {
      const posted = await this.fetchPosted()
      if (!posted) return false
      const same = posted.find(isAbout(homework))
      if (same && (same.introduce ?? '') === homework.introduce) return true
    }
    return (await this.send('/dish/addCourseContent', homework)).code === 0
  },
})
export type dishEditModel = InstanceType<typeof dishEditModel>
