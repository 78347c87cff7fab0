import { BufferingSuggestion, type BufferingSuggestionType } from '@/components/content/video/CourseVideoView'
import type { VideoState } from '@/components/content/video/useVideo'
import { analyseModule } from '@/core/errors/analyseModule'
import { createModel, declareField, Models } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { message } from '@/core/util/message'
import { redirectToCoursePage } from '@/view/shared/courseRedirect'
import { learnModel } from '../learnModel'
import { LearnPlayType, loadGlobalState, loadState, saveGlobalState, saveState } from './savedState'
import {
  findFirstTrialPosition,
  getDefinitions,
  getTrialUrl,
  getVideoData,
  LearnVideoServer,
  LOWEST_DEFINITION,
  type VideoServer,
} from './videoSources'

/** How long a video may load, in ms, before the user is offered a lower video quality or the other server. */
const STALL_TIMEOUT_MS = 6000
/** How far the playback position changes before it's saved again, in ms. */
const SAVE_INTERVAL_MS = 10_000

/**
 * The server that the user last switched to. All courses start with it, because the server that the user switched away
 * from is probably still slow.
 */
let preferredServer: VideoServer = LearnVideoServer.ALI

export const playerModel = Models.createClass({
  learn: declareField<learnModel>(),
  /** Id of the user whose progress is saved. */
  clientId: 0,
  isOpen: false,

  /** Index of the current group of steps, and index of the current step in that group. */
  classifyCurrent: 0,
  stepCurrent: 0,
  /** Playback position in ms. Changes don't cause a re-render. */
  initialTime: 0,
  savedTime: 0,
  materialTipHasShown: false,
  /** Video quality that the user prefers, e.g. "高清" (high definition). Not every step is available in it. */
  definition: '',
  /** One of `LearnPlayType`: what happens when the video of a step ends. */
  playType: 0 as number,
  server: declareField<VideoServer>(),
  videoState: 'prepare' as VideoState,
  /** What the player suggests while a video is stuck: a lower video quality, the other server or nothing. */
  showDefinitionType: BufferingSuggestion.NONE as BufferingSuggestionType,
  stallTimer: declareField<ReturnType<typeof setTimeout> | undefined>(),

  initialize() {
    this.learn = createModel(learnModel, this.__controller)
    this.clientId = loginState.getClientId()
    this.server = preferredServer
  },

  /** Loads the course and continues where the user left off. */
  async open() {
    const { learn } = this
    const [preferences, progress] = await Promise.all([
      loadGlobalState(),
      loadState(learn.contentId, this.clientId),
      learn.fetch(),
    ])
    // Don't start if another screen is focused by now: the video would play in the background. This method is called
    // again when the user returns.
    if (this.isOpen || !this.isOnTop() || learn.hasFailed || !learn.data) return
    if (await redirectToCoursePage(this, learn.getCourseLinkFields(), '/lesson')) return
    Object.assign(this, preferences, learn.isApply() ? progress : findFirstTrialPosition(learn.data))
    // If the saved step no longer exists, start with the first one.
    if (!this.getStep()) Object.assign(this, { classifyCurrent: 0, stepCurrent: 0, initialTime: 0 })
    this.isOpen = true
    this.change()
    if (learn.isApply()) analyseModule.trackEventWithMap('enter_learn', { contentId: learn.contentId })
  },

  /** Returns the current step, or the step that comes `distance` steps after it in the same group. */
  getStep(distance = 0) {
    return getVideoData(this.learn.data, this.classifyCurrent, this.stepCurrent + distance)
  },

  /**
   * Returns the current video and the definitions (video qualities) in which it's available. Right after a payment, the
   * video is still the free preview: the server sends the full videos only once it has confirmed the payment.
   */
  getVideo() {
    const step = this.getStep()
    const definitions = step && this.learn.isApply() ? getDefinitions(step, this.server) : []
    const current = definitions.find(({ key }) => key === this.definition) ?? definitions[0]
    return {
      definitions,
      current,
      uri: current?.value ?? (step ? getTrialUrl(step, this.server) : ''),
      // The URL can't serve as the id: it may be the same for several steps, or on both servers.
      videoId: [this.classifyCurrent, this.stepCurrent, this.server].join('-'),
    }
  },

  checkIsApply() {
    const isApply = this.learn.isApply()
    if (!isApply) message('购买后可学习完整内容')
    return isApply
  },

  setStepCurrent(stepCurrent: number, classifyCurrent: number) {
    if (!this.checkIsApply()) return
    if (stepCurrent === this.stepCurrent && classifyCurrent === this.classifyCurrent) return
    Object.assign(this, { stepCurrent, classifyCurrent, initialTime: 0 })
    this.save()
    this.startVideo()
  },

  /** Changes the video quality. The video continues at the same position. */
  changeDefinition(definition: string) {
    this.definition = definition
    saveGlobalState(this)
    this.startVideo()
  },

  changeServer() {
    const { ALI, QINIU } = LearnVideoServer
    this.server = preferredServer = this.server === ALI ? QINIU : ALI
    this.startVideo()
  },

  changePlayType(playType: number) {
    this.playType = playType
    saveGlobalState(this)
    this.change()
  },

  startVideo() {
    this.showDefinitionType = BufferingSuggestion.NONE
    this.restartStallTimer()
    this.change()
  },

  restartStallTimer() {
    clearTimeout(this.stallTimer)
    this.stallTimer = setTimeout(() => this.offerOtherVideo(), STALL_TIMEOUT_MS)
  },

  /** Called when a video has been loading for too long. */
  offerOtherVideo() {
    if (this.videoState !== 'prepare' && this.videoState !== 'error') return
    const { definitions, current } = this.getVideo()
    const canGoLower = current?.key !== LOWEST_DEFINITION && definitions.at(-1)?.key === LOWEST_DEFINITION
    if (canGoLower) this.showDefinitionType = BufferingSuggestion.LOWER_DEFINITION
    else if (this.server === LearnVideoServer.ALI) this.showDefinitionType = BufferingSuggestion.OTHER_SERVER
    this.change()
  },

  acceptOffer() {
    if (this.showDefinitionType === BufferingSuggestion.LOWER_DEFINITION) this.changeDefinition(LOWEST_DEFINITION)
    else this.changeServer()
  },

  followState(state: VideoState) {
    if (state === 'prepare') this.restartStallTimer()
    // After an error, keep the timer running: it offers the user a lower video quality or the other server.
    else if (state !== 'error') clearTimeout(this.stallTimer)
    if (state === 'play') this.showDefinitionType = BufferingSuggestion.NONE
    this.videoState = state
    this.change()
  },

  /**
   * Called when the playback position changes. Ignores reports from the previous video, which may still arrive after
   * the user has selected another one.
   */
  followTime(videoId: string, { currentTime, duration }: { currentTime: number; duration: number }) {
    if (videoId !== this.getVideo().videoId || !(duration > 0)) return
    // If the video has ended, it starts from the beginning next time.
    this.initialTime = currentTime < duration ? currentTime : 0
    if (Math.abs(this.initialTime - this.savedTime) >= SAVE_INTERVAL_MS) this.save()
  },

  /** Called when the video of a step ends. Returns true if the caller should play the same video again. */
  handleStepEnd() {
    const { playType, stepCurrent, classifyCurrent } = this
    if (playType === LearnPlayType.STEP_LOOP && this.getStep(1)) this.setStepCurrent(stepCurrent + 1, classifyCurrent)
    return playType === LearnPlayType.SINGLE_LOOP
  },

  /**
   * Returns true on the first call for each course. The caller then warns the user that changed amounts may need a
   * different baking time or temperature.
   */
  showMaterialTip() {
    const isFirst = !this.materialTipHasShown
    this.materialTipHasShown = true
    if (isFirst) this.save()
    return isFirst
  },

  save() {
    if (!this.isOpen) return
    const { initialTime, classifyCurrent, stepCurrent, materialTipHasShown } = this
    this.savedTime = initialTime
    saveState(this.learn.contentId, this.clientId, { initialTime, classifyCurrent, stepCurrent, materialTipHasShown })
  },

  close() {
    clearTimeout(this.stallTimer)
    this.save()
  },
})
export type playerModel = InstanceType<typeof playerModel>
