import { whenLoaded } from '@/components/ui/Loading'
import { staysAwake } from '@/core/device/keepAwake'
import { Controllers } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import type { Ask } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { isConfirmed, mayEnter } from '@/view/shared/liveLesson'
import { LiveRoom } from './LiveRoom'
import { liveRoomModel } from './liveRoomModel'
import type { LiveCommand } from './messageList'
import type { Post } from './posting/lecture'
import type { NewPost } from './roomActions'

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
    this.loadView(
      whenLoaded(
        LiveRoom,
        ({ lesson, isReady }) => !lesson.isEmpty() && isReady,
        ({ lesson }) => lesson.get('title'),
      ),
    )
  },

  onCreate() {
    page.markCurrentRoute()
    const { lesson, lecture } = this.liveRoomModel
    this.liveRoomModel.enter((isBroken) => {
      // The service may have refused the connection: the session has ended, or the user may no longer be here. Without a
      // network only a later attempt can tell. A lesson that hasn't come with the room can come once the line is back.
      if (isBroken ? lecture.stream.isReady : lesson.get().isEmpty()) this.fetch(ask)
    })
  },
  onShow() {
    this.enter()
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
    this.liveRoomModel.lecture.stream.open()
    return this.fetch()
  },

  /**
   * Asks how things stand. Who has not enrolled, or has been removed, goes to the lesson's page instead, and whom the
   * service has forgotten to the login.
   */
  async fetch(get?: Ask) {
    const { liveRoomModel: model } = this
    const former = model.lesson.get()
    const wasInside = !former.isEmpty() && isConfirmed(former)
    await model.fetch(get)
    const lesson = model.lesson.get()
    if (lesson.isEmpty() || !this.isOnTop()) return
    if (mayEnter(lesson)) {
      if (!wasInside && isConfirmed(lesson)) model.lecture.stream.open()
      model.lecture.restore()
      return
    }
    const isForgotten = await this.loginClientModel.isForgotten()
    if (!this.isOnTop()) return
    if (isForgotten) return void page.checkLogin()
    if (wasInside) message('你已不在这个直播间')
    await page.replaceCurrent(`/live/lesson/${model.educationCourseId}`)
  },

  // What teachers do

  write(command: LiveCommand) {
    return this.liveRoomModel.lecture.stream.write(command)
  },
  post(post: NewPost) {
    this.liveRoomModel.lecture.post(post)
  },
  retryPost(post?: Post) {
    this.liveRoomModel.lecture.retry(post)
  },
  dropPost(post: Post) {
    this.liveRoomModel.lecture.queue.drop(post)
  },

  loadMore() {
    this.liveRoomModel.lecture.stream.loadMore()
  },
  loadAll() {
    const { stream } = this.liveRoomModel.lecture
    stream.open()
    stream.loadAll()
  },

  render() {
    const { educationCourseId, lesson, lecture, materials } = this.liveRoomModel
    const { list, last, isReady, hasFailed } = lecture.stream
    const isEarly = this.isEarly()
    return {
      educationCourseId,
      lesson: lesson.get(),
      list,
      last,
      isReady,
      isCutOff: hasFailed,
      posts: lecture.queue.posts,
      materials: materials.get(),
      user: this.loginClientModel.get(),
      loading: {
        // Who may not enter gets no connection, and is on the way to the lesson's page.
        hasFailed: lesson.hasFailed || (hasFailed && mayEnter(lesson.get()) && !isEarly),
        onRetry: () => this.enter(),
        text: isEarly ? '付款正在确认，确认后自动进入直播间' : '',
      },
    }
  },
})
export type LiveRoomController = InstanceType<typeof LiveRoomController>
