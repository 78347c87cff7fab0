import { staysAwake } from '@/core/device/keepAwake'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { mayEnter } from '@/view/shared/liveLesson'
import { LiveRoomView } from './LiveRoomView'
import { liveRoomModel } from './liveRoomModel'
import type { LiveCommand } from './messageList'

/** The notice of a payment may reach the service late. So long the room waits before it asks again. */
const ASK_AGAIN = 3000

/** Teacher and students in one room, while it happens. */
export const LiveRoomController = Controllers.createClass({
  uses: [staysAwake],
  models: { liveRoomModel, loginClientModel },
  passes: {
    liveRoomModel: [
      'hear',
      'fetchMaterials',
      'addMaterial',
      'deleteMaterial',
      'inviteAssistant',
      'isFirstVisit',
      'endFirstVisit',
    ],
  },

  /** The service doesn't know yet that the user has paid, or who the user is, and lets nobody in. */
  isEarly: false,
  askingAgain: slot<ReturnType<typeof setTimeout> | undefined>(),

  initialize() {
    this.loadView(LiveRoomView)
  },

  onCreate() {
    page.markCurrentRoute()
    return this.enter()
  },
  onResume() {
    this.fetch()
  },
  onDestroy() {
    this.liveRoomModel.leave()
  },

  enter() {
    this.liveRoomModel.enter()
    return this.fetch()
  },

  /** Who has not enrolled goes to the lesson's page instead. */
  async fetch() {
    const { liveRoomModel: model } = this
    await model.fetch()
    const lesson = model.lesson.get()
    if (lesson.isEmpty() || !this.isOnTop()) return
    if (!mayEnter(lesson)) {
      this.isEarly = await this.loginClientModel.isForgotten()
      if (!this.isOnTop()) return
      if (this.isEarly) page.checkLogin()
      else page.replaceCurrent(`/live/lesson/${model.educationCourseId}`)
      return
    }

    const wasEarly = this.isEarly
    this.isEarly = lesson.getIn(['courseClient', 'isApply']) !== 1 && !lesson.getIn(['courseClient', 'isAdmin'])
    clearTimeout(this.askingAgain)
    if (this.isEarly) this.askingAgain = setTimeout(() => this.isOnTop() && this.fetch(), ASK_AGAIN)
    else if (wasEarly) model.enter()
    this.__update()
  },

  write(command: LiveCommand) {
    return this.liveRoomModel.lecture.write(command)
  },
  loadMore() {
    this.liveRoomModel.lecture.loadMore()
  },
  loadAll() {
    this.liveRoomModel.lecture.loadAll()
  },

  render() {
    const { educationCourseId, lesson, lecture, materials } = this.liveRoomModel
    return {
      educationCourseId,
      lesson: lesson.get(),
      list: lecture.list,
      isReady: lecture.isReady,
      // Who may not enter gets no connection, and is on the way to the lesson's page.
      hasFailed: lesson.hasFailed || (lecture.hasFailed && mayEnter(lesson.get()) && !this.isEarly),
      materials: materials.get(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomController = InstanceType<typeof LiveRoomController>
