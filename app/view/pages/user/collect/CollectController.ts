import { type CollectType, CollectTypes, getLastType } from '@/components/content/CollectTypes'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { CollectView } from './CollectView'
import { clientCollectModel } from './clientCollectModel'

/**
 * The content that the user has collected (bookmarked). With `activityId` in the URL, the user instead chooses one of
 * their recipe lists to enter in that contest.
 */
export const CollectController = Controllers.createClass({
  models: { clientCollectModel },
  /** The selected tab. */
  kind: CollectTypes.RECIPE as CollectType,
  /** False until the initial tab has been read from storage: the kind of content that the user collected last. */
  isReady: false,

  initialize() {
    this.loadView(CollectView)
  },

  async onShow() {
    if (this.clientCollectModel.activityId) return this.loadMenusToChoose()
    if (!this.isReady) this.kind = await getLastType()
    this.isReady = true
    this.changeKind(this.kind)
  },

  /**
   * Loads the recipe lists that the user can enter in the contest. If there are none, shows a message and returns to
   * the contest's page.
   */
  async loadMenusToChoose() {
    const isLoaded = await this.clientCollectModel.fetch(CollectTypes.RECIPE)
    const hasMenus = !this.clientCollectModel.lists.recipe.get().get('data').isEmpty()
    if (!isLoaded || hasMenus || !this.isOnTop()) return
    message('你没有可以参赛的食单\n快去新建吧！')
    page.back(1)
  },

  changeKind(kind: CollectType) {
    this.kind = kind
    // Switch to the tab at once, not only when its list has been reloaded.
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
