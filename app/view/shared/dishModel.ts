import { type ContentRow, toImageEntries } from '@/components/content/contentItem'
import { followAuthor, likeDishRow, likeRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { page } from '@/core/page/page'
import type { Immutable } from '@/core/util/immutable'
import { confirmAndDelete, deleteRecord } from './deletion'
import type { EducationCourse } from './educationTypes'

/** A dish, i.e. a post about something that a user has baked, as the server sends it for the dish's own page. */
interface DishRecord extends ContentRow {
  /** Id of the recipe that the dish was made from; 0 if there is none. */
  parentContentId?: number
}

const toDish = (dish: DishRecord) => ({ ...dish, key: dish.contentId, image: toImageEntries(dish.image) })

type DishFields = ReturnType<typeof toDish>
export type Dish = Immutable<DishFields>

const getSharedDish = createSharedStateGetter(
  (owner, contentId) =>
    new LoadedRecord(
      owner,
      '/dish/get',
      { contentId },
      ({ dish }: { dish?: DishRecord }): DishFields | undefined => dish && toDish(dish),
    ),
)

/**
 * The dish whose id is in the screen's URL, and what the user can do with it: like, reward, follow the author, delete.
 */
export const dishModel = Models.createClass({
  contentId: '',
  dish: declareField<LoadedRecord<DishFields>>(),
  /** The course that the dish was handed in for as homework, if any. */
  course: declareField<LoadedRecord<EducationCourse>>(),

  initialize() {
    const contentId = this.getSegment(1) ?? ''
    this.contentId = contentId
    this.dish = getSharedDish(this, contentId)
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

  /** Likes the dish, or takes the like back, with `/content/like`, the endpoint for all kinds of content. */
  like() {
    return this.runAction(likeRow, 'contentId')
  },
  /** Does the same as `like`, but with `/dish/like`, the endpoint for dishes only. */
  fetchClickLike() {
    return this.runAction(likeDishRow, 'contentId')
  },
  reward() {
    return this.runAction(rewardRow, 'contentId')
  },
  followAndUnFollow() {
    return this.runAction(followAuthor, 'clientId')
  },

  async runAction(action: RowAction, id: 'contentId' | 'clientId') {
    if (!page.checkLogin()) return
    if (await action(this.dish, this.contentId, this.dish.get().get(id))) await this.fetch()
  },

  deleteDish() {
    const { contentId } = this
    confirmAndDelete(this, '确认删除该作品，不可回退操作？！', () => deleteRecord('/dish/del', { contentId }))
  },
})
export type dishModel = InstanceType<typeof dishModel>
