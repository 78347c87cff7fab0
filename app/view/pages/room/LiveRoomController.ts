import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { mayEnter } from '@/view/shared/liveLesson'
import { LiveRoomView } from './LiveRoomView'
import { liveRoomModel } from './liveRoomModel'
import type { LiveCommand } from './messageList'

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
    if (lesson.isEmpty() || mayEnter(lesson) || !this.isOnTop()) return
    page.replaceCurrent(`/live/lesson/${model.educationCourseId}`)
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
      hasFailed: lesson.hasFailed || (lecture.hasFailed && mayEnter(lesson.get())),
      materials: materials.get(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomController = InstanceType<typeof LiveRoomController>
