import { withLoadingPage } from '@/components/ui/Loading'
import { getPendingPictures } from '@/components/ui/pendingPictures'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { createConfirmLeavingMixin } from '@/view/shared/createConfirmLeavingMixin'
import { replaceFormScreens } from '../replaceFormScreens'
import { liveCreateSeriesModel } from './liveCreateSeriesModel'
import { SeriesFormView } from './SeriesFormView'

/** The form on which a teacher creates, edits or deletes a series of live lessons. */
export const SeriesFormController = Controllers.createClass({
  uses: [createConfirmLeavingMixin('修改', '保存')],
  models: { liveCreateSeriesModel, loginClientModel },
  passes: { liveCreateSeriesModel: ['dataOnChange'] },

  initialize() {
    this.loadView(withLoadingPage(SeriesFormView, ({ isLoaded }) => isLoaded, '系列课程'))
  },
  onCreate() {
    if (this.liveCreateSeriesModel.contentId) this.liveCreateSeriesModel.fetch()
  },
  canClose() {
    // The user has already confirmed that unsaved changes can be discarded. If the system kills the app, `canClose`
    // isn't called, and the stored changes are kept.
    this.liveCreateSeriesModel.draft.giveUp()
    return true
  },

  hasUnsent() {
    const { series, draft } = this.liveCreateSeriesModel
    // Changes from an earlier run of the app don't count until the series is loaded: the user hasn't seen them yet, and
    // they stay on the phone when the screen closes.
    return (draft.isKept() && !series.get().isEmpty()) || getPendingPictures(this).size > 0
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
    if (!(await this.post(this.liveCreateSeriesModel.mod()))) return
    message('修改成功')
    await this.leaveAfterPost(() => page.back(1))
  },

  deleteSeries() {
    confirm('是否删除该课程，不可回退操作？！', async () => {
      if (!(await withLoading(this.post(this.liveCreateSeriesModel.deleteSeries())))) return
      message('删除成功')
      await this.leaveAfterPost(async () => {
        const isOpenedFromSeriesPage = page.getCurrentRoutes().at(-2)?.name === 'live/series/(:num)'
        await page.back(isOpenedFromSeriesPage ? 2 : 1)
        // Open the teacher's page. This does nothing if `back` has already returned to it.
        page.go(`/live/center/${this.loginClientModel.get().get('clientId')}`)
      })
    })
  },

  render() {
    const { contentId, series, teacherInfo } = this.liveCreateSeriesModel
    return { isNew: !contentId, isLoaded: !contentId || !series.get().isEmpty(), teacherInfo, loading: series.loading }
  },
})
export type SeriesFormController = InstanceType<typeof SeriesFormController>
