import { withLoadingPage } from '@/components/ui/Loading'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers, declareField } from '@/core/framework/createClass'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { ratePrompt } from '@/core/push/ratePrompt'
import { loginState } from '@/core/session/loginState'
import { countdown } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { getServerTime } from '@/core/util/serverTime'
import type { SignData } from '@/view/shared/signinTypes'
import { formatFirstMissedDay, getMissedDayPrice, signinWheelModel } from '@/view/shared/signinWheelModel'
import { PatchSignDialog } from './PatchSignDialog'
import { SevenSignPopup } from './SevenSignPopup'
import { SigninWheelView } from './SigninWheelView'
import { SignSuccessDialog } from './SignSuccessDialog'
import { signModel } from './signModel'

/**
 * Number of taps on the check-in button after which a prompt asks the user to rate the app. Failed check-ins count,
 * too. Each new version of the app starts counting again.
 */
const CHECK_INS_BEFORE_RATING = 3

const getNextMidnight = () => new Date(new Date(getServerTime()).setHours(24, 0, 0, 0))

export const SigninWheelController = Controllers.createClass({
  models: { signinWheelModel, signModel },
  midnightTimer: declareField<ReturnType<typeof countdown> | undefined>(),

  initialize() {
    this.loadView(withLoadingPage(SigninWheelView, ({ signData }) => signData.get('clientId'), '每日签到'))
  },

  onCreate() {
    this.fetchSevenSign()
  },
  onShow() {
    this.fetch()
    // Reload the page at midnight: some users wait here until they can check in and draw again.
    clearInterval(this.midnightTimer)
    this.midnightTimer = countdown(getNextMidnight(), (left) => {
      if (!left && this.isOnTop()) this.onShow()
    })
  },
  onDestroy() {
    clearInterval(this.midnightTimer)
  },

  fetch() {
    return Promise.all([this.signinWheelModel.fetchClientSignData(), this.signinWheelModel.fetchTodayTopTask()])
  },

  /** Opens the popup with the rewards for seven days, unless today's reward is already claimed. */
  async fetchSevenSign() {
    if (!loginState.getClientId()) return
    const data = await this.signModel.fetch()
    if (!data?.isShow || data.todaySign) return
    const askForRating = () => ratePrompt.rate(this.__key)
    promptQueue.add(this.__key, () => (
      <SevenSignPopup data={data} sign={this.signModel.sign} onAllDaysClaimed={askForRating} />
    ))
  },

  async sign() {
    analyseModule.trackEventId('click_sign')
    ratePrompt.showViewWithCount('pqo_sign_count', CHECK_INS_BEFORE_RATING, this.__key)
    const isSigned = await this.signinWheelModel.sign()
    if (!isSigned) return
    if (this.isOnTop()) page.showView(<SignSuccessDialog />)
    else message('签到成功')
  },

  /** Asks whether the user wants to pay to make up for a missed check-in. */
  offerPatch() {
    const { signinWheelModel: model } = this
    const sign = model.getSignData()
    page.showView(
      <PatchSignDialog
        patchSign={() => model.patchSign(sign)}
        patchSignPoint={getMissedDayPrice(sign)}
        missedDay={formatFirstMissedDay(sign)}
      />,
    )
  },

  /**
   * Makes a draw on the lucky wheel, and pays for it if no free draw is left. `shownCheckIn` contains the price that
   * the user has seen in a dialog. Without it, the user pays the price on the page.
   */
  buyChanceAndDrawTask(shownCheckIn?: Immutable<SignData>) {
    const { signinWheelModel: model } = this
    return model.buyChanceAndDrawTask(shownCheckIn ?? model.signData.getSeenRecord())
  },

  render() {
    const { signinWheelModel } = this
    return {
      signData: signinWheelModel.getSignData(),
      todayTopTasks: signinWheelModel.getTodayTopTasks(),
      loading: signinWheelModel.loading,
      isSigning: signinWheelModel.missedDayPayment.isRunning,
    }
  },
})
export type SigninWheelController = InstanceType<typeof SigninWheelController>
