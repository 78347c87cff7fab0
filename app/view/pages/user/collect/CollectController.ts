import { type CollectType, CollectTypes, getLastType } from '@/components/content/CollectTypes'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { CollectView } from './CollectView'
import { clientCollectModel } from './clientCollectModel'

/**
 * What the user has collected. With `activityId` in the address the user has come to choose a recipe list for that
 * activity.
 */
export const CollectController = Controllers.createClass({
  models: { clientCollectModel },
  /** The tab on screen. */
  kind: CollectTypes.RECIPE as CollectType,
  /** The kind that was collected last has been read. */
  isReady: false,

  initialize() {
    this.loadView(CollectView)
  },

  async onShow() {
    if (this.clientCollectModel.activityId) return this.offerMenus()
    if (!this.isReady) this.kind = await getLastType()
    this.isReady = true
    this.changeKind(this.kind)
  },

  /** Who has no recipe list to choose returns to the activity. */
  async offerMenus() {
    const isLoaded = await this.clientCollectModel.fetch(CollectTypes.RECIPE)
    const hasMenus = !this.clientCollectModel.lists.recipe.get().get('data').isEmpty()
    if (!isLoaded || hasMenus || !this.isOnTop()) return
    message('你没有可以参赛的食单\n快去新建吧！')
    page.back(1)
  },

  changeKind(kind: CollectType) {
    this.kind = kind
    // What is held shows at once.
    this.__update()
    this.clientCollectModel.fetch(kind)
  },

  render() {
    const { activityId, lists } = this.clientCollectModel
    return {
      kind: this.kind,
      isReady: this.isReady,
      isChoosing: Boolean(activityId),
      recipeData: lists.recipe.get(),
      courseData: lists.lesson.get(),
      collectionData: lists.collection.get(),
      questionData: lists.question.get(),
      articleData: lists.article.get(),
    }
  },
})
export type CollectController = InstanceType<typeof CollectController>
