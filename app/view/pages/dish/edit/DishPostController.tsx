import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import { dailyCounter } from '@/core/device/dailyCounter'
import { Controllers, slot } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { prompts } from '@/core/overlay/prompts'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { shareSDK } from '@/core/share/shareSDK'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { ActivityAwardTypeEnum } from '@/view/shared/activityKinds'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { type BrowseRecord, clientHistoryModel } from '@/view/shared/clientHistoryModel'
import { communityModel } from '@/view/shared/communityModel'
import { type DishPublishBody, dishEditModel } from '@/view/shared/dishEditModel'
import { DishForm } from './DishForm'
import { RecipeRatingDialog } from './RecipeRatingDialog'
import { recipeMarkApi } from './recipeMarkApi'

/** The topics that dishes can be filed under. */
const DISH_TOPICS = 4
/** So many dishes of each day are shown to everybody. */
const SHOWN_A_DAY = 3
const COUNT_KEY = 'pqo_today_publish_count'
/** Stored when the user closes a share card. */
const NO_CARD_KEY = 'pqo_never_show_dish_card'

async function countPost() {
  const count = await dailyCounter.countInDay(COUNT_KEY).catch(() => 0)
  return count > SHOWN_A_DAY ? '发布成功！每天只有前三个作品会在烘焙圈展示' : '发布成功'
}

/** Posts a dish. The address tells what it belongs to: a recipe, a topic, a tribe or an activity. */
export const DishPostController = Controllers.createClass({
  uses: [asksBeforeLeaving('作品')],
  models: { dishEditModel, communityModel, clientHistoryModel },
  /** Puts the new dish in the place of the form. */
  leave: slot<(() => Promise<void>) | undefined>(),

  initialize() {
    this.loadView(DishForm)
  },

  onCreate() {
    this.communityModel.fetchLimit(DISH_TOPICS)
  },
  onResume() {
    // The answer may have come while another screen was in front.
    this.leave?.()
  },

  getText(name: string) {
    return location.getQueryArgv(name, this.__url) ?? ''
  },
  getNumber(name: string) {
    return Number(this.getText(name)) || 0
  },
  isContest() {
    const { HOT_CONTEST, HOT_CONTEST_ALT } = ActivityAwardTypeEnum
    const kind = this.getNumber('activityAwardType')
    return kind === HOT_CONTEST || kind === HOT_CONTEST_ALT
  },

  /** Lets the user choose one of the recipes that he has opened. */
  chooseRecipe(onChoose: (recipe: Immutable<BrowseRecord>) => void) {
    this.clientHistoryModel.setChooseCallback(onChoose)
    page.go('history?action=choose')
  },

  /** Posts the dish. Gives whether that is done: else the user has read why, and can try again. */
  async confirm(dish: DishPublishBody) {
    if (this.getNumber('activityId')) return this.publishToActivity(dish)
    const tribeId = this.getNumber('tribeId')
    const contentId = await this.post(this.dishEditModel.publishDish(dish, { tribeId }))
    if (!contentId) return false
    const praise = await countPost()
    if (tribeId || !dish.communityId) message(praise)
    const belongsToRecipe = dish.parentContentId && !dish.communityId && !tribeId
    await this.showCard(dish, contentId, () => belongsToRecipe && this.askForMark(dish.parentContentId))
    return true
  },

  async publishToActivity(dish: DishPublishBody) {
    const activityContentId = this.getNumber('activityId')
    const entry = await this.post(this.dishEditModel.publishDishAndActivity({ ...dish, activityContentId }))
    if (!entry) return false
    message('参赛成功')
    const { dishContentId, activityComponent } = entry
    if (this.isContest() && activityComponent) {
      const args = {
        activityId: activityComponent.activityContentId,
        activityAwardType: this.getNumber('activityAwardType'),
        activityComponentId: activityComponent.contentActivityComponentId,
      }
      await this.openDish(withQuery(`/dish/${dishContentId}`, args))
    } else await this.showCard(dish, dishContentId)
    return true
  },

  async openDish(address: string, onLeave?: () => void) {
    this.leave = async () => {
      await page.replaceCurrent(address)
      onLeave?.()
    }
    if (this.isOnTop()) await this.leave()
  },

  /** Offers to share the new dish, unless the user has closed such a card before. Then its page replaces the form. */
  async showCard({ title, introduce, image }: DishPublishBody, contentId: number, onLeave?: () => void) {
    const openDish = () => this.openDish(`/dish/${contentId}`, onLeave)
    const isUnwanted = await dailyCounter.getItem(NO_CARD_KEY).catch(() => null)
    const card = isUnwanted ? undefined : (await this.dishEditModel.fetchCard(contentId)).data
    if (!card || !this.isOnTop()) return openDish()
    const path = `pages/dish?contentId=${contentId}`
    shareSDK.setConfig({ title, desc: introduce, imgUrl: image[0], link: `/dish/${contentId}`, contentId, path })
    const neverShowCard = () => dailyCounter.setItem(NO_CARD_KEY, 'true')
    page.showView(<ShareCardPopup image={card} onClose={neverShowCard} onHide={openDish} />)
  },

  /** Asks the user how the recipe has worked, once, and never its author. By now the new dish is in front. */
  async askForMark(recipeId: number) {
    const screen = page.getCurrentRoutes().at(-1)?.key
    const { code, data } = await recipeMarkApi.isFirstMark(recipeId)
    if (code !== 0 || !data.isFirstMark || Number(data.clientId) === this.getNumber('clientId')) return
    const submit = async (index: number) => {
      if (await recipeMarkApi.setMark(recipeId, index + 1)) message('评价成功')
    }
    prompts.add(screen, () => <RecipeRatingDialog submit={submit} />)
  },

  render() {
    return {
      /** What the address says of the dish. */
      dish: {
        title: this.getText('title') || this.getText('parentTitle'),
        introduce: '',
        parentContentId: this.getNumber('parentContentId'),
        communityId: this.getNumber('communityId'),
      },
      isActivity: this.getNumber('activityId') > 0,
      isContest: this.isContest(),
      limitData: this.communityModel.getLimit(),
    }
  },
})
export type DishPostController = InstanceType<typeof DishPostController>
