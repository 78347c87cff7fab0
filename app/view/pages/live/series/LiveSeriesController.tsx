import { courseLink } from '@/components/content/courseLink'
import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { LivePaySheet } from '../LivePaySheet'
import { liveIntroductionModel } from '../liveIntroductionModel'
import { LiveSeriesView } from './LiveSeriesView'
import { liveSeriesModel } from './liveSeriesModel'

const { COURSE } = EducationCourseTypeEnum

/** A series of live lessons, which are bought together. */
export const LiveSeriesController = Controllers.createClass({
  uses: [followsPurchases],
  models: { liveIntroductionModel, liveSeriesModel, loginClientModel },

  initialize() {
    this.loadView(LiveSeriesView)
  },
  onShow() {
    this.fetch()
  },

  /** A link may name a lesson as a series: then its own page takes the place of this one. */
  async fetch() {
    await Promise.all([this.liveIntroductionModel.fetch(), this.liveSeriesModel.fetch()])
    const series = this.liveIntroductionModel.infoData.get()
    if (series.get('type') !== COURSE || !this.isOnTop()) return
    const [educationCourseId, ownerType] = [series.get('educationCourseId'), series.get('ownerType')]
    await page.replaceCurrent(courseLink({ educationCourseId, ownerType, type: COURSE }))
  },

  enrol() {
    const { liveIntroductionModel: model } = this
    const series = model.infoData.get()
    if (!page.checkLogin()) return
    if (!series.get('price')) return model.apply('')
    page.showView(<LivePaySheet lesson={series} pay={() => model.wxPay()} />)
  },

  render() {
    const { infoData } = this.liveIntroductionModel
    const series = infoData.get()
    const loginClientId = this.loginClientModel.get().get('clientId')
    return {
      series: series.get('type') === COURSE ? undefined : series,
      loading: infoData.loading,
      lessons: this.liveSeriesModel.get(),
      isOwner: Number(series.get('clientId')) === Number(loginClientId),
    }
  },
})
export type LiveSeriesController = InstanceType<typeof LiveSeriesController>
