import { whenLoaded } from '@/components/ui/Loading'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers } from '@/core/framework/createClass'
import { prompts } from '@/core/overlay/prompts'
import { page } from '@/core/page/page'
import { ratePrompt } from '@/core/push/ratePrompt'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { SignData } from '@/view/shared/signinTypes'
import { getMissedDay, patchPrice, signinWheelModel } from '@/view/shared/signinWheelModel'
import { PatchSignDialog } from './PatchSignDialog'
import { SevenSignPopup } from './SevenSignPopup'
import { SigninWheelView } from './SigninWheelView'
import { SignSuccessDialog } from './SignSuccessDialog'
import { signModel } from './signModel'

/** The sign-in that asks whether the user likes the app. */
const RATED_SIGN = 3

export const SigninWheelController = Controllers.createClass({
  models: { signinWheelModel, signModel },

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
  offerPatch() {
    const { signinWheelModel: model } = this
    const sign = model.getSignData()
    page.showView(
      <PatchSignDialog
        patchSign={() => model.patchSign(sign)}
        patchSignPoint={patchPrice(sign)}
        missedDay={getMissedDay(sign)}
      />,
    )
  },

  /** A dialog hands on what it has shown. Who taps the wheel itself means what the page says. */
  buyChanceAndDrawTask(read?: Immutable<SignData>) {
    const { signinWheelModel: model } = this
    return model.buyChanceAndDrawTask(read ?? model.signData.getRead())
  },

  render() {
    const { signinWheelModel } = this
    return {
      signData: signinWheelModel.getSignData(),
      todayTopTasks: signinWheelModel.getTodayTopTasks(),
      loading: signinWheelModel.loading,
      isSigning: signinWheelModel.patching.isRunning,
    }
  },
})
export type SigninWheelController = InstanceType<typeof SigninWheelController>
