import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { remindModel } from '@/view/shared/remindModel'
import { liveModel } from './liveModel'
import { UniversityTabView } from './UniversityTabView'
import { universityIndexModel } from './universityIndexModel'

/** Who goes to and fro does not load everything again each time. */
const REFRESH_INTERVAL = 5000

/** The school: the second tab, and the same as a page of its own. */
export const UniversityTabController = Controllers.createClass({
  models: { remindModel, liveModel, universityIndexModel },
  passes: { liveModel: ['fetchList'] },
  refreshedAt: 0,

  initialize() {
    this.loadView(UniversityTabView)
  },
  onShow() {
    if (Date.now() - this.refreshedAt >= REFRESH_INTERVAL) this.refresh()
  },

  async refresh() {
    this.refreshedAt = Date.now()
    if (page.checkLogin(undefined, true)) this.remindModel.fetchRemindCount()
    const { liveModel, universityIndexModel } = this
    const loads = [liveModel.fetchCategory()]
    if (universityIndexModel.get().isEmpty()) loads.push(universityIndexModel.fetch())
    const areLoaded = await Promise.all(loads)
    if (areLoaded.includes(false)) this.refreshedAt = 0
  },

  render() {
    const { liveModel, universityIndexModel } = this
    return {
      isHome: liveModel.getSegment(0) !== 'university',
      categoryId: liveModel.getQueryArgv('categoryId'),
      universityData: universityIndexModel.get(),
      isLoaded: !universityIndexModel.index.get().isEmpty(),
      loading: { ...universityIndexModel.index.loading, onRetry: () => this.refresh() },
      category: liveModel.getCategory(),
      getList: (categoryId: string) => liveModel.getList(categoryId),
    }
  },
})
export type UniversityTabController = InstanceType<typeof UniversityTabController>
