import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'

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
  activityComponent: { activityContentId: number; contentActivityComponentId: number }
}

/** Posts a dish. After a refusal a call gives nothing, or false, and the user has read why. */
export const dishEditModel = Models.createClass({
  /** Gives the id of the new dish. */
  publishDish: (dish: DishPublishBody) => ask.post<number>('/dish/add', dish),

  /** Posts it and enters it in an activity. */
  publishDishAndActivity: (dish: DishPublishBody & { activityContentId: number }) =>
    ask.post<DishJoinResult>('/dish/addAndJoinActivity', dish),

  /** Adds a posted dish to a tribe. */
  publishToTribe: (contentId: number, tribeId: number) => tell('/tribe/addDish', { contentId, tribeId }),

  /** The answer's `data` is the address of a picture to share it with. */
  fetchCard: (contentId: number) => http.post<string>('/content/makeShareCard', { contentId }),

  /** Hands it in as homework. */
  publishDishToCourse: (homework: Pick<DishPublishBody, 'introduce' | 'image'> & { educationCourseId: number }) =>
    tell('/dish/addCourseContent', homework),
})
export type dishEditModel = InstanceType<typeof dishEditModel>
