import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { courseLink } from '@/view/shared/courseLink'
import { EducationCourseTypeEnum } from '@/view/shared/educationCodes'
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
  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  /** A link may name a lesson as a series: then its own page takes the place of this one. */
  async fetch() {
    const [series] = await Promise.all([this.liveIntroductionModel.fetch(), this.liveSeriesModel.fetch()])
    if (series?.type === COURSE && this.isOnTop()) await page.replaceCurrent(courseLink(series))
  },
  fetchMore() {
    return this.liveSeriesModel.fetchMore()
  },

  enrol() {
    const { liveIntroductionModel: model } = this
    const series = model.infoData
    if (!series || !page.checkLogin()) return
    if (!series.get('price')) return model.apply('')
    page.showView(<LivePaySheet lesson={series} pay={() => model.wxPay()} />)
  },

  render() {
    const { infoData, hasFailed } = this.liveIntroductionModel
    const loginClientId = this.loginClientModel.get().get('clientId')
    return {
      series: infoData?.get('type') === COURSE ? undefined : infoData,
      hasFailed,
      lessons: this.liveSeriesModel.lessons.get(),
      isOwner: infoData !== undefined && Number(infoData.get('clientId')) === Number(loginClientId),
    }
  },
})
export type LiveSeriesController = InstanceType<typeof LiveSeriesController>
