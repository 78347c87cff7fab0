import { type ContentRow, toImageEntries } from '@/components/content/contentItem'
import { followAuthor, likeDishRow, likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { confirm } from '@/core/dialog/confirm'
import { withLoading } from '@/core/dialog/loading'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { type Rows, recordIn } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { EducationCourse } from './educationTypes'

/** What somebody has baked, as the service sends it for a page of its own. */
interface DishRecord extends ContentRow {
  /** The recipe that it was made from; 0 for none. */
  parentContentId?: number
}

const complete = (dish: DishRecord) => ({ ...dish, key: dish.contentId, image: toImageEntries(dish.image) })

export type Dish = Immutable<ReturnType<typeof complete>>

/** What has been on screen shows at once when it is opened again. */
const dishes = new Map<string, Dish>()
// They carry the user's likes.
onUserLeave(() => dishes.clear())

/** The dish that the screen's address names, with what its viewer does to it. */
export const dishModel = Models.createClass({
  contentId: '',
  /** Has no `contentId` until it has come. */
  dishData: rec({}) as unknown as Dish,
  /** The last load was refused or never answered. */
  hasFailed: false,
  /** The course whose homework the dish is. */
  courseByDishData: rec({}) as Immutable<Partial<EducationCourse>>,
  /** The dish as the only row of a list. */
  self: slot<Rows<Dish>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.dishData = dishes.get(this.contentId) ?? this.dishData
    this.self = recordIn(this, 'dishData')
  },

  getDishData() {
    return this.dishData
  },

  async fetch() {
    const answer = await ask<{ dish?: DishRecord }>('/dish/get', { contentId: this.contentId })
    this.hasFailed = !answer?.dish
    if (answer?.dish) {
      this.dishData = toImmutable(complete(answer.dish))
      dishes.set(this.contentId, this.dishData)
    }
    this.change()
  },

  getCourseByDishData() {
    return this.courseByDishData
  },

  async fetchCourseByDish() {
    const course = await ask<EducationCourse>('/dish/getCourseByDish', { contentId: this.contentId })
    if (!course) return
    this.courseByDishData = toImmutable(course)
    this.change()
  },

  /** Likes the dish as any content, or takes that back. */
  like() {
    return this.act(likeRow, 'contentId')
  },
  /** Likes it on its own page. */
  fetchClickLike() {
    return this.act(likeDishRow, 'contentId')
  },
  reward() {
    return this.act(rewardRow, 'contentId')
  },
  followAndUnFollow() {
    return this.act(followAuthor, 'clientId')
  },

  async act(action: RowAction, id: 'contentId' | 'clientId') {
    if (!page.checkLogin()) return
    if (await action(this.self, this.contentId, this.dishData.get(id))) await this.fetch()
  },

  /** Asks the author, deletes the dish and leaves its page. */
  deleteDish() {
    confirm('确认删除该作品，不可回退操作？！', async () => {
      if (!(await withLoading(tell('/dish/del', { contentId: this.contentId })))) return
      dishes.delete(this.contentId)
      if (this.isOnTop()) page.back()
    })
  },
})
export type dishModel = InstanceType<typeof dishModel>
