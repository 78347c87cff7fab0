import { withLoadingPage } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import { message } from '@/core/util/message'
import { pendingPicturesMixin } from '@/view/shared/pendingPicturesMixin'
import { replaceFormScreens } from '../replaceFormScreens'
import { liveCreateSeriesModel } from './liveCreateSeriesModel'
import { SeriesFormView } from './SeriesFormView'

/** The form on which a teacher creates, edits or deletes a series of live lessons. */
export const SeriesFormController = Controllers.createClass({
  uses: [pendingPicturesMixin],
  models: { liveCreateSeriesModel },
  passes: { liveCreateSeriesModel: ['dataOnChange'] },

  initialize() {
    this.loadView(withLoadingPage(SeriesFormView, ({ isLoaded }) => isLoaded, '系列课程'))
  },
  onCreate() {
    if (this.liveCreateSeriesModel.contentId) this.liveCreateSeriesModel.fetch()
  },
  save() {
    return withLoading(this.liveCreateSeriesModel.contentId ? this.mod() : this.createSeries())
  },
  async createSeries() {
    const seriesId = await this.liveCreateSeriesModel.createSeries()
    if (!seriesId) return
    message('发布成功')
    await replaceFormScreens(({ params }) => params?.url === this.__url, `/live/series/${seriesId}`)
  },
  async mod() {
    if (!(await this.liveCreateSeriesModel.mod())) return
    message('修改成功')
    if (this.isOnTop()) await page.back(1)
  },

  deleteSeries() {
    confirm('是否删除该课程，不可回退操作？！', async () => {
      if (!(await withLoading(this.liveCreateSeriesModel.deleteSeries()))) return
      message('删除成功')
      if (!this.isOnTop()) return
      const isOpenedFromSeriesPage = page.getCurrentRoutes().at(-2)?.name === 'live/series/(:num)'
      await page.back(isOpenedFromSeriesPage ? 2 : 1)
      // Open the teacher's page. This does nothing if `back` has already returned to it.
      page.go(`/live/center/${loginState.getClientId()}`)
    })
  },

  render() {
    const { contentId, series, teacherInfo } = this.liveCreateSeriesModel
    return { isNew: !contentId, isLoaded: !contentId || !series.get().isEmpty(), teacherInfo, loading: series.loading }
  },
})
export type SeriesFormController = InstanceType<typeof SeriesFormController>
