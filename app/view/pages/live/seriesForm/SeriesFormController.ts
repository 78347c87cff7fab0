import { whenLoaded } from '@/components/ui/Loading'
import { pendingPictures } from '@/components/ui/pendingPictures'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { leaveForm } from '../publishDraft'
import { liveCreateSeriesModel } from './liveCreateSeriesModel'
import { SeriesFormView } from './SeriesFormView'

/** Where a teacher makes a series of live lessons, changes it or deletes it. */
export const SeriesFormController = Controllers.createClass({
  uses: [asksBeforeLeaving('修改', '保存')],
  models: { liveCreateSeriesModel, loginClientModel },
  passes: { liveCreateSeriesModel: ['dataOnChange'] },

  initialize() {
    this.loadView(whenLoaded(SeriesFormView, ({ isLoaded }) => isLoaded, '系列课程'))
  },
  onCreate() {
    if (this.liveCreateSeriesModel.contentId) this.liveCreateSeriesModel.fetch()
  },
  canClose() {
    // Who leaves changes behind has been asked. When the phone ends the window, nobody has left.
    this.liveCreateSeriesModel.draft.giveUp()
    return true
  },

  hasUnsent() {
    const { series, draft } = this.liveCreateSeriesModel
    // Before the series has come, only what an earlier run of the app has left is there, and stays.
    return (draft.isKept() && !series.get().isEmpty()) || pendingPictures(this).size > 0
  },

  save() {
    return withLoading(this.liveCreateSeriesModel.contentId ? this.mod() : this.createSeries())
  },
  async createSeries() {
    const seriesId = await this.liveCreateSeriesModel.createSeries()
    if (!seriesId) return
    message('发布成功')
    await leaveForm(({ params }) => params?.url === this.__url, `/live/series/${seriesId}`)
  },
  async mod() {
    if (!(await this.post(this.liveCreateSeriesModel.mod()))) return
    message('修改成功')
    if (this.isOnTop()) page.back()
  },

  deleteSeries() {
    confirm('是否删除该课程，不可回退操作？！', async () => {
      if (!(await withLoading(this.post(this.liveCreateSeriesModel.deleteSeries())))) return
      message('删除成功')
      if (!this.isOnTop()) return
      const isAboveItsPage = page.getCurrentRoutes().at(-2)?.name === 'live/series/(:num)'
      await page.back(isAboveItsPage ? 2 : 1)
      // Where the classroom stands below, this opens no second one.
      page.go(`/live/center/${this.loginClientModel.get().get('clientId')}`)
    })
  },

  render() {
    const { contentId, series, teacherInfo } = this.liveCreateSeriesModel
    return { isNew: !contentId, isLoaded: !contentId || !series.get().isEmpty(), teacherInfo, loading: series.loading }
  },
})
export type SeriesFormController = InstanceType<typeof SeriesFormController>
