import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { ApplyProgressDialog } from './ApplyProgressDialog'
import { applyTalentModel } from './applyTalentModel'
import { MasterApplyView } from './MasterApplyView'

/** Here members apply to be certified as experts. */
export const MasterApplyController = Controllers.createClass({
  models: { applyTalentModel },
  passes: { applyTalentModel: ['applyMedalApi'] },

  initialize() {
    this.loadView(MasterApplyView)
  },

  onCreate() {
    return this.applyTalentModel.fetch()
  },
  onResume() {
    // A guest comes back from the login.
    if (this.applyTalentModel.status.get().isEmpty()) this.onCreate()
  },

  async showProgress() {
    const { progress } = this.applyTalentModel
    const isFresh = await progress.fetch()
    if (isFresh && this.isOnTop()) page.showView(<ApplyProgressDialog progressData={progress.get()} />)
  },

  render() {
    const { rules, status, progress, loading } = this.applyTalentModel
    return { content: rules.get().get('content'), status: status.get(), progressData: progress.get(), loading }
  },
})
export type MasterApplyController = InstanceType<typeof MasterApplyController>
