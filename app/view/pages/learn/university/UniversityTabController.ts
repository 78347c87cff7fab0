import { Controllers } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { remindModel } from '@/view/shared/remindModel'
import { liveModel } from './liveModel'
import { UniversityTabView } from './UniversityTabView'
import { universityIndexModel } from './universityIndexModel'

/**
 * Minimum time between two refreshes in ms, so that switching back and forth between tabs doesn't reload everything.
 */
const MIN_REFRESH_INTERVAL_MS = 5000

/** Start page of the school. It's the second tab of the app, and can also be opened as a separate page. */
export const UniversityTabController = Controllers.createClass({
  models: { remindModel, liveModel, universityIndexModel },
  passes: { liveModel: ['fetchList'] },
  refreshedAt: 0,

  initialize() {
    this.loadView(UniversityTabView)
  },
  onShow() {
    if (Date.now() - this.refreshedAt >= MIN_REFRESH_INTERVAL_MS) this.refresh()
  },

  async refresh() {
    this.refreshedAt = Date.now()
    if (loginState.getClientId()) this.remindModel.fetchRemindCount()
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
