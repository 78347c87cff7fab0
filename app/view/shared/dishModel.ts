import { type ContentRow, toImageEntries } from '@/components/content/contentItem'
import { followAuthor, likeDishRow, likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { askAndDelete, deleteRecord } from './deletion'
import type { EducationCourse } from './educationTypes'

/** What somebody has baked, as the service sends it for a page of its own. */
interface DishRecord extends ContentRow {
  /** The recipe that it was made from; 0 for none. */
  parentContentId?: number
}

const complete = (dish: DishRecord) => ({ ...dish, key: dish.contentId, image: toImageEntries(dish.image) })

type DishFields = ReturnType<typeof complete>
export type Dish = Immutable<DishFields>

/** What has been on screen shows at once when it is opened again. */
const dishes = new Map<string, DishFields>()
// They carry the user's likes.
onUserLeave(() => dishes.clear())

/** The dish that the screen's address names, with what its viewer does to it. */
export const dishModel = Models.createClass({
  contentId: '',
  dish: slot<LoadedRecord<DishFields>>(),
  /** The course whose homework the dish is. */
  course: slot<LoadedRecord<EducationCourse>>(),

  initialize() {
    const contentId = this.getSegment(1) ?? ''
    this.contentId = contentId
    this.dish = new LoadedRecord(this, async (ask) => {
      const answer = await ask<{ dish?: DishRecord }>('/dish/get', { contentId })
      if (!answer?.dish) return
      const dish = complete(answer.dish)
      dishes.set(contentId, dish)
      return dish
    })
    const known = dishes.get(contentId)
    if (known) this.dish.set(toImmutable(known))
    this.course = new LoadedRecord(this, () => ask<EducationCourse>('/dish/getCourseByDish', { contentId }))
  },

  fetch() {
    return this.dish.fetch()
  },
  getDishData() {
    return this.dish.get()
  },

  fetchCourseByDish() {
    return this.course.fetch()
  },
  getCourseByDishData() {
    return this.course.get()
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
    if (await action(this.dish, this.contentId, this.dish.get().get(id))) await this.fetch()
  },

  /** Asks the author, deletes the dish and leaves its page. */
  deleteDish() {
    const { contentId } = this
    askAndDelete(this, '确认删除该作品，不可回退操作？！', async () => {
      const isGone = await deleteRecord('/dish/del', { contentId })
      if (isGone) dishes.delete(contentId)
      return isGone
    })
  },
})
export type dishModel = InstanceType<typeof dishModel>
