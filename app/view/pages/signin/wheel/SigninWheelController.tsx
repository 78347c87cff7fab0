import { whenLoaded } from '@/components/ui/Loading'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { prompts } from '@/core/overlay/prompts'
import { page } from '@/core/page/page'
import { ratePrompt } from '@/core/push/ratePrompt'
import { message } from '@/core/util/message'
import { signinWheelModel } from '@/view/shared/signinWheelModel'
import { PatchSignDialog } from './PatchSignDialog'
import { SevenSignPopup } from './SevenSignPopup'
import { SigninWheelView } from './SigninWheelView'
import { SignSuccessDialog } from './SignSuccessDialog'
import { signModel } from './signModel'

/** The sign-in that asks whether the user likes the app. */
const RATED_SIGN = 3

export const SigninWheelController = Controllers.createClass({
  models: { signinWheelModel, signModel },
  passes: { signinWheelModel: ['buyChanceAndDrawTask'] },

  initialize() {
    this.loadView(whenLoaded(SigninWheelView, ({ signData }) => signData.get('clientId'), '每日签到'))
  },

  onCreate() {
    this.fetchSevenSign()
  },
  onShow() {
    this.fetch()
  },

  fetch() {
    return Promise.all([this.signinWheelModel.fetchClientSignData(), this.signinWheelModel.fetchTodayTopTask()])
  },

  /** Offers the reward for seven days of use, if today's part of it is still to be had. */
  async fetchSevenSign() {
    if (!page.checkLogin(undefined, true)) return
    const data = await this.signModel.fetch()
    if (!data?.isShow || data.todaySign) return
    const askForRating = () => ratePrompt.rate(this.__key)
    prompts.add(this.__key, () => <SevenSignPopup data={data} sign={this.signModel.sign} onWholeWeek={askForRating} />)
  },

  async sign() {
    analyseModule.trackEventId('click_sign')
    ratePrompt.showViewWithCount('pqo_sign_count', RATED_SIGN, this.__key)
    const isSigned = await this.signinWheelModel.sign()
    if (!isSigned) return
    if (this.isOnTop()) page.showView(<SignSuccessDialog />)
    else message('签到成功')
  },

  /** Offers to sign a missed day. */
  async offerPatch() {
    // What is missed may have changed since the page was drawn.
    if (!(await this.signinWheelModel.signData.fetchOnTap())) return
    const signData = this.signinWheelModel.getSignData()
    if (!signData.get('missNum') || !this.isOnTop()) return
    page.showView(
      <PatchSignDialog
        patchSign={() => this.signinWheelModel.patchSign()}
        patchSignPoint={signData.get('patchSignPoint')}
        missedDay={signData.get('patchSignTime')?.first()}
      />,
    )
  },

  render() {
    const { signinWheelModel } = this
    return {
      signData: signinWheelModel.getSignData(),
      todayTopTasks: signinWheelModel.getTodayTopTasks(),
      loading: signinWheelModel.loading,
      isSigning: signinWheelModel.signing.isRunning,
    }
  },
})
export type SigninWheelController = InstanceType<typeof SigninWheelController>
