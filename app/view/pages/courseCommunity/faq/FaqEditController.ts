import { dailyCounter } from '@/core/device/dailyCounter'
import { openTopTip } from '@/core/dialog/tips'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { guideServiceModel } from '@/view/shared/guideServiceModel'
import { FaqEditView } from './FaqEditView'
import { offerAnswerNotifications } from './GuideServiceSheet'
import { universityFaqModel } from './universityFaqModel'

/** The form to ask the teacher a question about the course whose id is in the page's URL. */
export const FaqEditController = Controllers.createClass({
  models: { universityFaqModel, guideModel: guideServiceModel },

  initialize() {
    this.loadView(FaqEditView)
  },

  /** Searches for questions that are similar to the text that the user is typing. */
  searchFaq(text: string) {
    if (text.trim()) this.universityFaqModel.searchFaq(text)
    else this.universityFaqModel.results.clear()
  },

  /** If posting fails, shows an error message and resolves to false. */
  async confirm(questionText: string, images: string[]) {
    const { contentId } = this.universityFaqModel
    const isAsked = await this.universityFaqModel.confirm(questionText, images)
    analyseModule.trackEventWithMap('pl_faqlist_edit_submit', { contentId })
    if (!isAsked) return false
    openTopTip('提问成功，解答后将通知你！')
    if (!this.isOnTop()) return true
    await page.replaceCurrent('/universityFaqClientList')
    this.offerWechatNotifications()
    return true
  },

  /**
   * Offers to notify the user in WeChat when the teacher answers, unless they already get such messages or have seen
   * the offer before. The offer appears on the screen that has replaced the form.
   */
  async offerWechatNotifications() {
    const screen = page.getCurrentRoutes().at(-1)?.key
    if (await this.guideModel.check()) return
    if (await dailyCounter.isFirst('pqo_show_guide_service')) offerAnswerNotifications(screen)
  },

  render() {
    return { searchData: this.universityFaqModel.getFaqSearchData() }
  },
})
export type FaqEditController = InstanceType<typeof FaqEditController>
