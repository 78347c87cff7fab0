import { VideoPrompt, type VideoPromptType } from '@/components/content/video/CourseVideoView'
import type { VideoState } from '@/components/content/video/useVideo'
import { analyseModule } from '@/core/errors/analyseModule'
import { Models, slot, startModel } from '@/core/framework/createClass'
import { loginState } from '@/core/session/loginState'
import { message } from '@/core/util/message'
import { leadOn } from '@/view/shared/otherPage'
import { learnModel } from '../learnModel'
import { LearnPlayType, loadGlobalState, loadState, saveGlobalState, saveState } from './savedState'
import {
  findTrialStep,
  getDefinitions,
  getTrial,
  getVideoData,
  LearnVideoServer,
  LOWEST_DEFINITION,
  type VideoServer,
} from './videoSources'

/** So long a video may load before the user is offered another way. */
const PATIENCE = 6000
/** So much of a video is seen again at most when the app ends without a word. */
const SAVE_INTERVAL = 10_000

/** Who has changed the server had a reason, which holds for the next course too. */
let lastServer: VideoServer = LearnVideoServer.ALI

/** What plays on the learn page: which step, how, and how far it is. */
export const playerModel = Models.createClass({
  learn: slot<learnModel>(),
  /** Who learns. */
  clientId: 0,
  isOpen: false,

  classifyCurrent: 0,
  stepCurrent: 0,
  /** Where the video is, in milliseconds. It changes without a redraw. */
  initialTime: 0,
  savedTime: 0,
  materialTipHasShown: false,
  /** The definition that the user prefers. Not every step has it. */
  definition: '',
  playType: 0 as number,
  server: slot<VideoServer>(),
  videoState: 'prepare' as VideoState,
  showDefinitionType: VideoPrompt.NONE as VideoPromptType,
  stallTimer: slot<ReturnType<typeof setTimeout> | undefined>(),

  initialize() {
    this.learn = startModel(learnModel, this.__controller)
    this.clientId = loginState.getClientId()
    this.server = lastServer
  },

  /** Loads the course and goes on where the user was in it. */
  async open() {
    const { learn } = this
    const [preferences, progress] = await Promise.all([
      loadGlobalState(),
      loadState(learn.contentId, this.clientId),
      learn.fetch(),
    ])
    // Behind another screen it would begin to play. It is opened again on return.
    if (this.isOpen || !this.isOnTop() || learn.hasFailed || !learn.data) return
    if (await leadOn(this, learn.getAddress(), '/lesson')) return
    Object.assign(this, preferences, learn.isApply() ? progress : findTrialStep(learn.data))
    // The course may have other steps by now.
    if (!this.getStep()) Object.assign(this, { classifyCurrent: 0, stepCurrent: 0, initialTime: 0 })
    this.isOpen = true
    this.change()
    if (learn.isApply()) analyseModule.trackEventWithMap('enter_learn', { contentId: learn.contentId })
  },

  /** The current step, or the one so many places behind it. */
  getStep(distance = 0) {
    return getVideoData(this.learn.data, this.classifyCurrent, this.stepCurrent + distance)
  },

  /** What plays, and what else the user can choose. Who has just paid sees the trial until the service gives more. */
  getVideo() {
    const step = this.getStep()
    const definitions = step && this.learn.isApply() ? getDefinitions(step, this.server) : []
    const current = definitions.find(({ key }) => key === this.definition) ?? definitions[0]
    return {
      definitions,
      current,
      uri: current?.value ?? (step ? getTrial(step, this.server) : ''),
      // Steps may share a video, and so may the servers.
      videoId: [this.classifyCurrent, this.stepCurrent, this.server].join('-'),
    }
  },

  /** Whether the user has bought the course. Who has not reads what that would give. */
  checkIsApply() {
    const isApply = this.learn.isApply()
    if (!isApply) message('购买后可学习完整内容')
    return isApply
  },

  /** Opens a step at its beginning. */
  setStepCurrent(stepCurrent: number, classifyCurrent: number) {
    if (!this.checkIsApply()) return
    if (stepCurrent === this.stepCurrent && classifyCurrent === this.classifyCurrent) return
    Object.assign(this, { stepCurrent, classifyCurrent, initialTime: 0 })
    this.save()
    this.startVideo()
  },

  /** The video goes on where it was. */
  changeDefinition(definition: string) {
    this.definition = definition
    saveGlobalState(this)
    this.startVideo()
  },

  changeServer() {
    const { ALI, QINIU } = LearnVideoServer
    this.server = lastServer = this.server === ALI ? QINIU : ALI
    this.startVideo()
  },

  changePlayType(playType: number) {
    this.playType = playType
    saveGlobalState(this)
    this.change()
  },

  startVideo() {
    this.showDefinitionType = VideoPrompt.NONE
    this.watchForStall()
    this.change()
  },

  watchForStall() {
    clearTimeout(this.stallTimer)
    this.stallTimer = setTimeout(() => this.offerOtherVideo(), PATIENCE)
  },

  /** For a video that does not get on. */
  offerOtherVideo() {
    if (this.videoState !== 'prepare' && this.videoState !== 'error') return
    const { definitions, current } = this.getVideo()
    const canGoLower = current?.key !== LOWEST_DEFINITION && definitions.at(-1)?.key === LOWEST_DEFINITION
    if (canGoLower) this.showDefinitionType = VideoPrompt.LOWER_DEFINITION
    else if (this.server === LearnVideoServer.ALI) this.showDefinitionType = VideoPrompt.OTHER_SERVER
    this.change()
  },

  acceptOffer() {
    if (this.showDefinitionType === VideoPrompt.LOWER_DEFINITION) this.changeDefinition(LOWEST_DEFINITION)
    else this.changeServer()
  },

  followState(state: VideoState) {
    if (state === 'prepare') this.watchForStall()
    // After an error the offer still comes.
    else if (state !== 'error') clearTimeout(this.stallTimer)
    if (state === 'play') this.showDefinitionType = VideoPrompt.NONE
    this.videoState = state
    this.change()
  },

  /** The former video may still report when another one has been chosen. */
  followTime(videoId: string, { currentTime, duration }: { currentTime: number; duration: number }) {
    if (videoId !== this.getVideo().videoId || !(duration > 0)) return
    // A video that has ended begins anew.
    this.initialTime = currentTime < duration ? currentTime : 0
    if (Math.abs(this.initialTime - this.savedTime) >= SAVE_INTERVAL) this.save()
  },

  /** A step has played to its end. Gives whether it plays again. */
  finishStep() {
    const { playType, stepCurrent, classifyCurrent } = this
    if (playType === LearnPlayType.STEP_LOOP && this.getStep(1)) this.setStepCurrent(stepCurrent + 1, classifyCurrent)
    return playType === LearnPlayType.SINGLE_LOOP
  },

  /** Gives whether the user has not read yet what other amounts may mean. */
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

  /** To be called when the screen closes. */
  close() {
    clearTimeout(this.stallTimer)
    this.save()
  },
})
export type playerModel = InstanceType<typeof playerModel>
