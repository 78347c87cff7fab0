import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { isConfirmed, mayEnter } from '@/view/shared/liveLesson'
import { LiveRoomView } from './LiveRoomView'
import { liveRoomModel } from './liveRoomModel'
import type { LiveCommand } from './messageList'

/** Teacher and students in one room, while it happens. */
export const LiveRoomController = Controllers.createClass({
  uses: [staysAwake, followsPurchases],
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

  initialize() {
    this.loadView(LiveRoomView)
  },

  onCreate() {
    page.markCurrentRoute()
    this.liveRoomModel.enter()
  },
  onShow() {
    this.fetch()
  },
  onPurchase() {
    if (this.isEarly()) this.fetch()
  },
  onDestroy() {
    this.liveRoomModel.leave()
  },

  /** The user has paid, but the service doesn't know it yet and lets nobody in. */
  isEarly() {
    const lesson = this.liveRoomModel.lesson.get()
    return mayEnter(lesson) && !isConfirmed(lesson)
  },

  enter() {
    this.liveRoomModel.enter()
    return this.fetch()
  },

  /** Who has not enrolled goes to the lesson's page instead, and whom the service has forgotten to the login. */
  async fetch() {
    const { liveRoomModel: model } = this
    const former = model.lesson.get()
    const wasRefused = !former.isEmpty() && !isConfirmed(former)
    await model.fetch()
    const lesson = model.lesson.get()
    if (lesson.isEmpty() || !this.isOnTop()) return
    if (mayEnter(lesson)) {
      if (wasRefused && isConfirmed(lesson)) model.enter()
      return
    }
    const isForgotten = await this.loginClientModel.isForgotten()
    if (!this.isOnTop()) return
    if (isForgotten) page.checkLogin()
    else await page.replaceCurrent(`/live/lesson/${model.educationCourseId}`)
  },

  write(command: LiveCommand) {
    return this.liveRoomModel.lecture.write(command)
  },
  endDoubt() {
    this.liveRoomModel.lecture.endDoubt()
  },
  loadMore() {
    this.liveRoomModel.lecture.loadMore()
  },
  loadAll() {
    this.liveRoomModel.lecture.loadAll()
  },

  render() {
    const { educationCourseId, lesson, lecture, materials } = this.liveRoomModel
    const isEarly = this.isEarly()
    return {
      isEarly,
      educationCourseId,
      lesson: lesson.get(),
      list: lecture.list,
      isReady: lecture.isReady,
      // Who may not enter gets no connection, and is on the way to the lesson's page.
      hasFailed: lesson.hasFailed || (lecture.hasFailed && mayEnter(lesson.get()) && !isEarly),
      materials: materials.get(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomController = InstanceType<typeof LiveRoomController>
