import { dailyCounter } from '@/core/device/dailyCounter'
import { openTopTip } from '@/core/dialog/tips'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { guideServiceModel } from '@/view/shared/guideServiceModel'
import { FaqEditView } from './FaqEditView'
import { openGuideServiceSheet } from './GuideServiceSheet'
import { universityFaqModel } from './universityFaqModel'

/** Asks the teacher of the course that the screen's address names. */
export const FaqEditController = Controllers.createClass({
  uses: [asksBeforeLeaving('问题')],
  models: { universityFaqModel, guideModel: guideServiceModel },

  initialize() {
    this.loadView(FaqEditView)
  },

  /** Looks for questions like the one that is being written. */
  searchFaq(text: string) {
    if (text.trim()) this.universityFaqModel.searchFaq(text)
    else this.universityFaqModel.results.clear()
  },

  /** Gives whether the question is asked: else the user has read why, and can try again. */
  async confirm(questionText: string, images: string[]) {
    const { contentId } = this.universityFaqModel
    const isAsked = await this.post(this.universityFaqModel.confirm(questionText, images))
    analyseModule.trackEventWithMap('pl_faqlist_edit_submit', { contentId })
    if (!isAsked) return false
    openTopTip('提问成功，解答后将通知你！')
    if (this.isOnTop()) await page.replaceCurrent('/universityFaqClientList')
    this.offerService()
    return true
  },

  /** Once on each phone, and only to those who don't get the service's messages yet. */
  async offerService() {
    if (await this.guideModel.check()) return
    if (await dailyCounter.isFirst('pqo_show_guide_service')) openGuideServiceSheet()
  },

  render() {
    return { searchData: this.universityFaqModel.getFaqSearchData() }
  },
})
export type FaqEditController = InstanceType<typeof FaqEditController>
