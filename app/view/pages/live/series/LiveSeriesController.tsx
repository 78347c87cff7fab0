import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { leadOn, otherPage } from '@/view/shared/otherPage'
import { LivePaySheet } from '../LivePaySheet'
import { liveIntroductionModel } from '../liveIntroductionModel'
import { LiveSeriesView } from './LiveSeriesView'
import { liveSeriesModel } from './liveSeriesModel'

/** A series of live lessons, which are bought together. */
export const LiveSeriesController = Controllers.createClass({
  uses: [followsPurchases],
  models: { liveIntroductionModel, liveSeriesModel, loginClientModel },

  initialize() {
    this.loadView(
      whenLoaded(LiveSeriesView, ({ series }) => series.get('educationCourseId') && !otherPage(series, '/live/series')),
    )
  },
  onShow() {
    this.fetch()
  },
  /** The user counts among its students now, and what they have of it makes it cheaper. */
  onPurchase() {
    this.fetch()
  },

  async fetch() {
    await Promise.all([this.liveIntroductionModel.fetch(), this.liveSeriesModel.fetch()])
    await leadOn(this, this.liveIntroductionModel.infoData.get(), '/live/series')
  },

  enrol() {
    const { liveIntroductionModel: model } = this
    const series = model.infoData.getRead()
    if (!page.checkLogin()) return
    if (!series.get('price')) return model.enrol(series)
    page.showView(<LivePaySheet lesson={series} pay={() => model.enrol(series)} />)
  },

  render() {
    const { infoData } = this.liveIntroductionModel
    const series = infoData.get()
    return {
      series,
      loading: infoData.loading,
      lessons: this.liveSeriesModel.get(),
      isOwner: this.loginClientModel.isUser(series.get('clientId')),
    }
  },
})
export type LiveSeriesController = InstanceType<typeof LiveSeriesController>
