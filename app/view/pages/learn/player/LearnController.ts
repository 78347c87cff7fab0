import { createRef, type RefObject } from 'react'
import { AppState } from 'react-native'
import type { CourseVideoHandle } from '@/components/content/video/CourseVideoView'
import type { VideoState } from '@/components/content/video/useVideo'
import { withLoadingPage } from '@/components/ui/Loading'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { splashCounter } from '@/core/device/splashCounter'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers, declareField } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { HOST } from '@/core/router/hosts'
import { withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'
import { shareSDK } from '@/core/share/shareSDK'
import { message } from '@/core/util/message'
import { wechat } from '@/platform/wechat'
import { LearnScreen } from './LearnScreen'
import { playerModel } from './playerModel'

/** The learn page, which plays the videos of a course step by step. Keeps the screen on, because users bake along. */
export const LearnController = Controllers.createClass({
  uses: [keepAwakeMixin, purchaseUpdatesMixin],
  models: { playerModel },
  passes: {
    playerModel: ['checkIsApply', 'changeDefinition', 'changePlayType', 'acceptOffer', 'showMaterialTip', 'followTime'],
  },
  player: declareField<RefObject<CourseVideoHandle | null>>(),
  removeAppStateListener: declareField<() => void>(),

  initialize() {
    this.loadView(withLoadingPage(LearnScreen, ({ isOpen, data }) => isOpen && data))
    this.player = createRef()
    const appState = AppState.addEventListener('change', () => this.playerModel.save())
    this.removeAppStateListener = () => appState.remove()
  },

  onCreate() {
    splashCounter.clearLearnCount()
  },
  onShow() {
    this.player.current?.onResume()
    if (this.playerModel.isOpen) this.onPurchase()
    else this.playerModel.open()
  },
  /**
   * Called when the user returns to the page, and when a purchase starts, ends or is confirmed. Reloads the course if
   * it contains only free previews: the server sends the full videos once it has confirmed the payment.
   */
  onPurchase() {
    const { learn, isOpen } = this.playerModel
    if (isOpen && !learn.hasFullContent()) learn.fetch()
  },

  onPause() {
    this.player.current?.onPause()
    this.playerModel.save()
  },

  onDestroy() {
    this.removeAppStateListener()
    this.playerModel.close()
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  setStepCurrent(stepCurrent: number) {
    this.playerModel.setStepCurrent(stepCurrent, this.playerModel.classifyCurrent)
  },
  setClassifyCurrent(classifyCurrent: number) {
    this.playerModel.setStepCurrent(0, classifyCurrent)
  },

  followState(state: VideoState) {
    this.playerModel.followState(state)
    if (state === 'stop' && this.playerModel.handleStepEnd()) this.player.current?.seekTo(0)
  },

  buy() {
    const { contentId, seriesContentId } = this.playerModel.learn
    const type = seriesContentId ? 'series' : ''
    page.go(withQuery('/lessonCart', { contentId: seriesContentId || contentId, type, from: 'learn' }))
    this.track('click_lesson_buy')
  },
  openHomework() {
    const { contentId, data } = this.playerModel.learn
    page.go(withQuery('/dishRank', { contentId, title: data?.title }))
    this.track('pl_homework')
  },
  askTutor() {
    const { contentId, data } = this.playerModel.learn
    page.go(withQuery('/universityFaqList', { contentId, title: data?.title }))
    this.track('pl_faqlist')
  },
  openCourseware() {
    const { learn } = this.playerModel
    const { contentId, data } = learn
    if (!data?.recipeCourseware?.length) return message(learn.isPaymentPending() ? '付款正在确认，请稍等' : '暂无课件')
    page.go(withQuery('/learn/courseware', { contentId }))
    this.track('pl_courseware')
  },

  /** Sets what the share panel shares: a link to the introduction of the course, not to this page. */
  setShareConfig() {
    const { contentId, data } = this.playerModel.learn
    const link = withQuery(`${HOST}/lesson`, { contentId })
    shareSDK.setConfig({ title: data?.title, desc: '', imgUrl: data?.image, contentId, link, path: '' })
  },
  share() {
    this.setShareConfig()
    dialog.openShare([{ type: 'clip' }])
    this.track('pl_click_more_share')
  },
  async openInWechat() {
    if (!(await wechat.isAppInstalled())) return message('请先安装微信')
    wechat.launchMiniApp({ type: 0, userName: settings.miniProgramId, path: 'pages/myCourse' })
    this.track('pl_click_more_wechat')
  },

  track(event: string) {
    const { contentId, seriesContentId } = this.playerModel.learn
    analyseModule.trackEventWithMap(event, { contentId: seriesContentId || contentId })
  },

  render() {
    const { player, playerModel } = this
    const { learn, isOpen, classifyCurrent, stepCurrent, initialTime, playType, showDefinitionType } = playerModel
    const isApply = learn.isApply()
    return {
      player,
      isOpen,
      classifyCurrent,
      stepCurrent,
      initialTime,
      playType,
      showDefinitionType,
      isApply,
      isPaused: playerModel.videoState === 'pause',
      ...playerModel.getVideo(),
      data: learn.data,
      isPaymentPending: learn.isPaymentPending(),
      loading: { hasFailed: learn.hasFailed, onRetry: () => playerModel.open() },
      offer: learn.offer,
      isSeries: Boolean(learn.seriesContentId),
      step: playerModel.getStep(),
      hasNext: isApply && Boolean(playerModel.getStep(1)),
    }
  },
})
export type LearnController = InstanceType<typeof LearnController>
