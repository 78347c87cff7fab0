import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { ApplyProgressDialog } from './ApplyProgressDialog'
import { applyTalentModel } from './applyTalentModel'
import { MasterApplyView } from './MasterApplyView'

/** Here members apply to be certified as experts. */
export const MasterApplyController = Controllers.createClass({
  models: { applyTalentModel },

  initialize() {
    this.loadView(MasterApplyView)
  },

  onCreate() {
    return this.applyTalentModel.fetch()
  },
  onResume() {
    // A guest comes back from the login.
    if (!this.applyTalentModel.status) this.onCreate()
  },

  applyMedalApi() {
    return this.applyTalentModel.applyMedalApi()
  },
  async showProgress() {
    const isFresh = await this.applyTalentModel.fetchApplyProgress()
    const { progressData } = this.applyTalentModel
    if (isFresh && progressData && this.isOnTop()) page.showView(<ApplyProgressDialog progressData={progressData} />)
  },

  render() {
    const { content, status, progressData, hasFailed } = this.applyTalentModel
    return { content, status, progressData, hasFailed }
  },
})
export type MasterApplyController = InstanceType<typeof MasterApplyController>
