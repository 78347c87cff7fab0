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
  visitorId: 0,

  initialize() {
    this.loadView(LiveRoomView)
  },

  onCreate() {
    page.markCurrentRoute()
    return this.enter()
  },
  onResume() {
    // The service knows by the connection who posts. Somebody else may have logged in on this phone.
    if (this.visitorId === this.loginClientModel.get().get('clientId')) this.fetch()
    else this.enter()
  },
  onDestroy() {
    this.liveRoomModel.leave()
  },

  enter() {
    this.visitorId = this.loginClientModel.get().get('clientId')
    this.liveRoomModel.enter()
    return this.fetch()
  },

  /** Who has not enrolled goes to the lesson's page instead. */
  async fetch() {
    const { liveRoomModel: model } = this
    const isLoaded = await model.fetch()
    const { lesson } = model
    if (!isLoaded || !lesson || mayEnter(lesson)) return
    if (this.isOnTop()) page.replaceCurrent(`/live/lesson/${model.educationCourseId}`)
  },

  write(command: LiveCommand) {
    return this.liveRoomModel.lecture.write(command)
  },
  hear(id: number) {
    return this.liveRoomModel.hear(id)
  },
  loadMore() {
    this.liveRoomModel.lecture.loadMore()
  },
  loadAll() {
    this.liveRoomModel.lecture.loadAll()
  },

  fetchMaterials() {
    return this.liveRoomModel.fetchMaterials()
  },
  fetchMoreMaterials() {
    return this.liveRoomModel.fetchMoreMaterials()
  },
  addMaterial(type: number, link: string) {
    return this.liveRoomModel.addMaterial(type, link)
  },
  deleteMaterial(id: number) {
    this.liveRoomModel.deleteMaterial(id)
  },

  inviteAssistant() {
    return this.liveRoomModel.inviteAssistant()
  },
  isFirstVisit() {
    return this.liveRoomModel.isFirstVisit()
  },
  endFirstVisit() {
    return this.liveRoomModel.endFirstVisit()
  },

  render() {
    const { liveRoomModel: model } = this
    const { lesson, lecture } = model
    return {
      educationCourseId: model.educationCourseId,
      lesson,
      list: lecture.list,
      isReady: lecture.isReady,
      // Who may not enter gets no connection, and is on the way to the lesson's page.
      hasFailed: model.hasFailed || (lecture.hasFailed && !!lesson && mayEnter(lesson)),
      materials: model.materials.get(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type LiveRoomController = InstanceType<typeof LiveRoomController>
