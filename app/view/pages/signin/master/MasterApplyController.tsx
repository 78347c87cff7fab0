import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { ApplyProgressDialog } from './ApplyProgressDialog'
import { applyTalentModel } from './applyTalentModel'
import { MasterApplyView } from './MasterApplyView'

/** Page where members apply to be certified as baking experts. */
export const MasterApplyController = Controllers.createClass({
  models: { applyTalentModel },
  passes: { applyTalentModel: ['applyMedalApi'] },

  initialize() {
    this.loadView(withLoadingPage(MasterApplyView, ({ rules }) => !rules.isEmpty(), 'Panquo'))
  },

  onShow() {
    this.applyTalentModel.fetch()
  },

  async showProgress() {
    const { application } = this.applyTalentModel
    const isFresh = await application.fetchOnTap()
    if (isFresh && this.isOnTop()) page.showView(<ApplyProgressDialog progressData={application.get()} />)
  },

  render() {
    const { rules, application } = this.applyTalentModel
    return { rules: rules.get(), loading: rules.loading, application: application.get(), state: application.loading }
  },
})
export type MasterApplyController = InstanceType<typeof MasterApplyController>
