import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import { whenLoaded } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { getPlaceObstacle, type LiveLesson, priceOf } from '@/view/shared/liveLesson'
import { leadOn, otherPage } from '@/view/shared/otherPage'
import { isOwned } from '@/view/shared/ownership'
import { LivePaySheet } from '../LivePaySheet'
import { liveIntroductionModel } from '../liveIntroductionModel'
import { PasswordPopup } from '../PasswordPopup'
import { SmsNoticePopup } from '../SmsNoticePopup'
import { LiveLessonView } from './LiveLessonView'

/** What a live lesson is about, and the way into its room. */
export const LiveLessonController = Controllers.createClass({
  uses: [followsPurchases],
  models: { liveIntroductionModel, loginClientModel },
  passes: { liveIntroductionModel: ['follow'] },

  initialize() {
    this.loadView(
      whenLoaded(LiveLessonView, ({ lesson }) => lesson.get('educationCourseId') && !otherPage(lesson, '/live/lesson')),
    )
  },
  onCreate() {
    this.liveIntroductionModel.recommend()
  },
  onShow() {
    this.fetch()
  },
  /** The user counts among its students now. */
  onPurchase() {
    this.fetch()
  },

  async fetch() {
    await this.liveIntroductionModel.fetch()
    await leadOn(this, this.liveIntroductionModel.infoData.get(), '/live/lesson')
  },

  /** Enrols the user in the way that the lesson asks for. */
  enrol() {
    const { liveIntroductionModel: model } = this
    const lesson = model.infoData.getRead()
    if (!page.checkLogin()) return
    const obstacle = getPlaceObstacle(lesson)
    if (obstacle) return message(obstacle)
    if (lesson.get('liveType') === EducationCourseLiveTypeEnum.ENCRYPTION) return this.askPassword(lesson)
    const enrol = () => model.enrol(lesson, { onOwned: () => this.enter() })
    if (!priceOf(lesson)) return enrol()
    page.showView(<LivePaySheet lesson={lesson} pay={enrol} />)
  },

  askPassword(lesson: Immutable<LiveLesson>) {
    const { liveIntroductionModel: model } = this
    const enrol = async (code: string) => {
      // Who has closed the popup while the password was checked stays here.
      const onOwned = () => page.hideView(node) && this.enter()
      await model.enrol(lesson, { code, onOwned })
      // A wrong password stays to be corrected.
      return isOwned(model.infoData.get())
    }
    const node = page.showView(<PasswordPopup placeholder="请输入密码" save={enrol} />)
  },

  /** The user has just enrolled: the room takes the place of this page, unless nobody knows yet where to send notices. */
  enter() {
    if (!this.isOnTop()) return
    const { liveIntroductionModel: model, loginClientModel: session } = this
    if (session.get().get('phone')) page.replaceCurrent(`/live/room/${model.educationCourseId}`)
    else page.showView(<SmsNoticePopup finish={(phone) => model.markPhone(phone)} />)
  },

  deleteLesson() {
    const { liveIntroductionModel: model } = this
    if (model.infoData.get().get('buyNum')) return message('已有用户报名，不能删除课程')
    model.deleteLesson()
  },
  endLesson() {
    confirm('是否结束该课程，不可回退操作？！', async () => {
      if ((await withLoading(this.liveIntroductionModel.endLesson())) && this.isOnTop()) page.back()
    })
  },

  render() {
    const { infoData, recommendData } = this.liveIntroductionModel
    const lesson = infoData.get()
    return {
      lesson,
      loading: infoData.loading,
      recommendData,
      isOwner: this.loginClientModel.isUser(lesson.get('clientId')),
    }
  },
})
export type LiveLessonController = InstanceType<typeof LiveLessonController>
