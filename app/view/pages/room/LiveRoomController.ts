import { withLoadingPage } from '@/components/ui/Loading'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { Controllers } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import type { FetchFunction } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { canEnterRoom, isAdmittedByServer } from '@/view/shared/liveLesson'
import { LiveRoom } from './LiveRoom'
import { liveRoomModel } from './liveRoomModel'
import type { LiveCommand } from './messageList'
import type { PendingPost } from './posting/LectureChannel'
import type { NewPost } from './roomActions'

/** The live room, where teachers post messages during a lesson and students follow them. */
export const LiveRoomController = Controllers.createClass({
  uses: [keepAwakeMixin, purchaseUpdatesMixin],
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
      withLoadingPage(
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
      // If reconnecting fails, load the lesson to find out whether the user may still be in the room. If the API host is
      // down, this request also switches to the other host. When the connection works again, load the lesson if it's
      // still missing.
      if (isBroken ? lecture.stream.isReady : lesson.get().isEmpty()) this.fetch(fetchData)
    })
  },
  onShow() {
    this.enter()
  },
  onPurchase() {
    if (this.isAwaitingPayment()) this.fetch()
  },
  onDestroy() {
    this.liveRoomModel.leave()
  },

  /** Whether the user has paid, but the server doesn't know about the payment yet and refuses the connection. */
  isAwaitingPayment() {
    const lesson = this.liveRoomModel.lesson.get()
    return canEnterRoom(lesson) && !isAdmittedByServer(lesson)
  },

  enter() {
    this.liveRoomModel.lecture.stream.open()
    return this.fetch()
  },

  /**
   * Loads the lesson and checks whether the user may stay in the room. Users who aren't enrolled, or have been removed,
   * are sent to the lesson's page; users whose session has ended are sent to the login page.
   */
  async fetch(get?: FetchFunction) {
    const { liveRoomModel: model } = this
    const former = model.lesson.get()
    const wasInside = !former.isEmpty() && isAdmittedByServer(former)
    await model.fetch(get)
    const lesson = model.lesson.get()
    if (lesson.isEmpty() || !this.isOnTop()) return
    if (canEnterRoom(lesson)) {
      if (!wasInside && isAdmittedByServer(lesson)) model.lecture.stream.open()
      model.lecture.restore()
      return
    }
    const hasSessionExpired = await this.loginClientModel.checkSessionExpired()
    if (!this.isOnTop()) return
    if (hasSessionExpired) return void page.checkLogin()
    if (wasInside) message('你已不在这个直播间')
    await page.replaceCurrent(`/live/lesson/${model.educationCourseId}`)
  },

  // Actions of teachers and assistants

  write(command: LiveCommand) {
    return this.liveRoomModel.lecture.stream.write(command)
  },
  post(post: NewPost) {
    this.liveRoomModel.lecture.post(post)
  },
  retryPost(post?: PendingPost) {
    this.liveRoomModel.lecture.retry(post)
  },
  dropPost(post: PendingPost) {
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
    const isPaymentPending = this.isAwaitingPayment()
    return {
      educationCourseId,
      lesson: lesson.get(),
      list,
      last,
      isReady,
      isDisconnected: hasFailed,
      posts: lecture.queue.posts,
      materials: materials.get(),
      user: this.loginClientModel.get(),
      loading: {
        // The server refuses connections of users who may not enter. Don't show an error to them: they are being
        // redirected to the lesson's page.
        hasFailed: lesson.hasFailed || (hasFailed && canEnterRoom(lesson.get()) && !isPaymentPending),
        onRetry: () => this.enter(),
        text: isPaymentPending ? '付款正在确认，确认后自动进入直播间' : '',
      },
    }
  },
})
export type LiveRoomController = InstanceType<typeof LiveRoomController>
