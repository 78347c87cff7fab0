import { type ContentRow, toImageEntries } from '@/components/content/contentItem'
import { followAuthor, likeDishRow, likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { page } from '@/core/page/page'
import type { Immutable } from '@/core/util/immutable'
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

const openDish = lasting(
  (owner, contentId) =>
    new LoadedRecord(
      owner,
      '/dish/get',
      { contentId },
      ({ dish }: { dish?: DishRecord }): DishFields | undefined => dish && complete(dish),
    ),
)

/** The dish that the screen's address names, with what its viewer does to it. */
export const dishModel = Models.createClass({
  contentId: '',
  dish: slot<LoadedRecord<DishFields>>(),
  /** The course whose homework the dish is. */
  course: slot<LoadedRecord<EducationCourse>>(),

  initialize() {
    const contentId = this.getSegment(1) ?? ''
    this.contentId = contentId
    this.dish = openDish(this, contentId)
    this.course = new LoadedRecord<EducationCourse>(this, '/dish/getCourseByDish', { contentId })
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
    askAndDelete(this, '确认删除该作品，不可回退操作？！', () => deleteRecord('/dish/del', { contentId }))
  },
})
export type dishModel = InstanceType<typeof dishModel>
