import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { getCourseRedirectUrl, redirectToCoursePage } from '@/view/shared/courseRedirect'
import { LivePaySheet } from '../LivePaySheet'
import { liveIntroductionModel } from '../liveIntroductionModel'
import { LiveSeriesView } from './LiveSeriesView'
import { liveSeriesModel } from './liveSeriesModel'

/** The page of a series of live lessons, which users buy as a whole. */
export const LiveSeriesController = Controllers.createClass({
  uses: [purchaseUpdatesMixin],
  models: { liveIntroductionModel, liveSeriesModel, loginClientModel },

  initialize() {
    this.loadView(
      withLoadingPage(
        LiveSeriesView,
        ({ series }) => series.get('educationCourseId') && !getCourseRedirectUrl(series, '/live/series'),
      ),
    )
  },
  onShow() {
    this.fetch()
  },
  /**
   * Reloads the series: a purchase changes its number of students, or lowers its price if the user has bought one of
   * its lessons.
   */
  onPurchase() {
    this.fetch()
  },

  async fetch() {
    await Promise.all([this.liveIntroductionModel.fetch(), this.liveSeriesModel.fetch()])
    await redirectToCoursePage(this, this.liveIntroductionModel.infoData.get(), '/live/series')
  },

  enrol() {
    const { liveIntroductionModel: model } = this
    const series = model.infoData.getSeenRecord()
    if (!page.checkLogin()) return
    if (!series.get('price')) return model.enrol(series)
    page.showView(<LivePaySheet lesson={series} pay={() => model.enrol(series)} />)
  },

  render() {
    const { infoData } = this.liveIntroductionModel
    const series = infoData.get()
    return {
      series,
      loading: { ...infoData.loading, onRetry: () => this.fetch() },
      lessons: this.liveSeriesModel.get(),
      isOwner: this.loginClientModel.isUser(series.get('clientId')),
    }
  },
})
export type LiveSeriesController = InstanceType<typeof LiveSeriesController>
