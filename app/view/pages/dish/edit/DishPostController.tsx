import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import { dailyCounter } from '@/core/device/dailyCounter'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { promptQueue } from '@/core/overlay/promptQueue'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { shareSDK } from '@/core/share/shareSDK'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { ActivityAwardTypeEnum } from '@/view/shared/activityKinds'
import { type BrowseRecord, clientHistoryModel } from '@/view/shared/clientHistoryModel'
import { communityModel } from '@/view/shared/communityModel'
import { type DishPublishBody, dishEditModel } from '@/view/shared/dishEditModel'
import { DishForm } from './DishForm'
import { RecipeRatingDialog } from './RecipeRatingDialog'
import { recipeMarkApi } from './recipeMarkApi'

/** Parameter for loading only the topics to which users can post dishes. */
const DISH_TOPIC_TYPE = 4
/** Maximum number of dishes that the community feed shows per user and day. */
const MAX_FEED_DISHES_PER_DAY = 3
const DAILY_DISH_COUNT_KEY = 'pqo_today_publish_count'
/**
 * Storage key of a flag that is set when the user taps "关闭" ("close") on a share card, i.e. the picture for sharing a
 * new dish. After that, no more share cards appear.
 */
const SHARE_CARD_DISABLED_KEY = 'pqo_never_show_dish_card'

async function countPostAndGetMessage() {
  const count = await dailyCounter.countInDay(DAILY_DISH_COUNT_KEY).catch(() => 0)
  return count > MAX_FEED_DISHES_PER_DAY ? '发布成功！每天只有前三个作品会在烘焙圈展示' : '发布成功'
}

/**
 * Screen for posting photos of a dish. URL parameters say what the dish belongs to: a recipe, a topic, a tribe (a group
 * of users) or an activity, such as a contest.
 */
export const DishPostController = Controllers.createClass({
  models: { dishEditModel, communityModel, clientHistoryModel },

  initialize() {
    this.loadView(DishForm)
  },

  onCreate() {
    this.communityModel.fetchLimit(DISH_TOPIC_TYPE)
  },

  getTextParam(name: string) {
    return location.getQueryArgv(name, this.__url) ?? ''
  },
  getNumberParam(name: string) {
    return Number(this.getTextParam(name)) || 0
  },
  isContest() {
    const { HOT_CONTEST, HOT_CONTEST_ALT } = ActivityAwardTypeEnum
    const kind = this.getNumberParam('activityAwardType')
    return kind === HOT_CONTEST || kind === HOT_CONTEST_ALT
  },

  /** Opens the list of recipes that the user has viewed. `onChoose` is called with the one that the user selects. */
  chooseRecipe(onChoose: (recipe: Immutable<BrowseRecord>) => void) {
    this.clientHistoryModel.setChooseCallback(onChoose)
    page.go('history?action=choose')
  },

  /**
   * Posts the dish. Resolves to true on success. Otherwise the user has seen an error message, and can try again.
   * Doesn't wait for the share card, so that the draft is discarded at once and can't be posted again.
   */
  async confirm(dish: DishPublishBody) {
    if (this.getNumberParam('activityId')) return this.publishToActivity(dish)
    const tribeId = this.getNumberParam('tribeId')
    const contentId = await this.dishEditModel.publishDish(dish, { tribeId })
    if (!contentId) return false
    const successText = await countPostAndGetMessage()
    if (tribeId || !dish.communityId) message(successText)
    const belongsToRecipe = dish.parentContentId && !dish.communityId && !tribeId
    withLoading(this.showCard(dish, contentId, () => belongsToRecipe && this.askForRating(dish.parentContentId)))
    return true
  },

  async publishToActivity(dish: DishPublishBody) {
    const activityContentId = this.getNumberParam('activityId')
    const entry = await this.dishEditModel.publishDishAndActivity({ ...dish, activityContentId })
    if (!entry) return false
    message('参赛成功')
    const { dishContentId, activityComponent } = entry
    if (this.isContest()) {
      const args = {
        activityId: activityComponent.activityContentId,
        activityAwardType: this.getNumberParam('activityAwardType'),
        activityComponentId: activityComponent.contentActivityComponentId,
      }
      await this.openDish(withQuery(`/dish/${dishContentId}`, args))
    } else withLoading(this.showCard(dish, dishContentId))
    return true
  },

  async openDish(address: string, onOpened?: () => void) {
    if (!this.isOnTop()) return
    await page.replaceCurrent(address)
    onOpened?.()
  },

  /**
   * Shows a card for sharing the new dish. Afterwards, the screen of the dish replaces the form. Users who have once
   * tapped "关闭" ("close") on such a card don't see one again.
   */
  async showCard({ title, introduce, image }: DishPublishBody, contentId: number, onDishOpened?: () => void) {
    const openDish = () => this.openDish(`/dish/${contentId}`, onDishOpened)
    const isDisabled = await dailyCounter.getItem(SHARE_CARD_DISABLED_KEY).catch(() => null)
    const card = isDisabled ? undefined : (await this.dishEditModel.fetchCard(contentId)).data
    if (!card || !this.isOnTop()) return openDish()
    const path = `pages/dish?contentId=${contentId}`
    shareSDK.setConfig({ title, desc: introduce, imgUrl: image[0], link: `/dish/${contentId}`, contentId, path })
    const neverShowCard = () => dailyCounter.setItem(SHARE_CARD_DISABLED_KEY, 'true')
    page.showView(<ShareCardPopup image={card} onClose={neverShowCard} onHide={openDish} />)
  },

  /**
   * Asks the user to rate the recipe, unless they have already rated it or are its author. Called when the screen of
   * the new dish has replaced the form.
   */
  async askForRating(recipeId: number) {
    const screen = page.getCurrentRoutes().at(-1)?.key
    const { code, data } = await recipeMarkApi.isFirstMark(recipeId)
    if (code !== 0 || !data.isFirstMark || data.clientId === this.getNumberParam('clientId')) return
    const submit = async (index: number) => {
      if (await recipeMarkApi.setMark(recipeId, index + 1)) message('评价成功')
    }
    promptQueue.add(screen, () => <RecipeRatingDialog submit={submit} />)
  },

  render() {
    return {
      /** Initial values of the form, from the URL. */
      dish: {
        title: this.getTextParam('title') || this.getTextParam('parentTitle'),
        introduce: '',
        parentContentId: this.getNumberParam('parentContentId'),
        communityId: this.getNumberParam('communityId'),
        pictures: [],
      },
      isActivity: this.getNumberParam('activityId') > 0,
      isContest: this.isContest(),
      limitData: this.communityModel.getLimit(),
    }
  },
})
export type DishPostController = InstanceType<typeof DishPostController>
