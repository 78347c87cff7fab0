import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import { withLoadingPage } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { getCourseRedirectUrl, redirectToCoursePage } from '@/view/shared/courseRedirect'
import { getFullyBookedMessage, getLessonPrice, type LiveLesson } from '@/view/shared/liveLesson'
import { ownsCourse } from '@/view/shared/ownership'
import { LivePaySheet } from '../LivePaySheet'
import { liveIntroductionModel } from '../liveIntroductionModel'
import { PasswordPopup } from '../PasswordPopup'
import { SmsNoticePopup } from '../SmsNoticePopup'
import { LiveLessonView } from './LiveLessonView'

/** The page that describes a live lesson, from which users enroll and enter the live room. */
export const LiveLessonController = Controllers.createClass({
  uses: [purchaseUpdatesMixin],
  models: { liveIntroductionModel, loginClientModel },
  passes: { liveIntroductionModel: ['follow'] },

  initialize() {
    this.loadView(
      withLoadingPage(
        LiveLessonView,
        ({ lesson }) => lesson.get('educationCourseId') && !getCourseRedirectUrl(lesson, '/live/lesson'),
      ),
    )
  },
  onCreate() {
    this.liveIntroductionModel.recommend()
  },
  onShow() {
    this.fetch()
  },
  /** Reloads the lesson, because a purchase changes its number of students. */
  onPurchase() {
    this.fetch()
  },

  async fetch() {
    await this.liveIntroductionModel.fetch()
    await redirectToCoursePage(this, this.liveIntroductionModel.infoData.get(), '/live/lesson')
  },

  /** Enrolls the user. Asks for the password or the payment first if the lesson needs one. */
  enrol() {
    const { liveIntroductionModel: model } = this
    const lesson = model.infoData.getSeenRecord()
    if (!page.checkLogin()) return
    const obstacle = getFullyBookedMessage(lesson)
    if (obstacle) return message(obstacle)
    if (lesson.get('liveType') === EducationCourseLiveTypeEnum.ENCRYPTION) return this.showPasswordPopup(lesson)
    const enrol = () => model.enrol(lesson, { onOwned: () => this.enterRoom() })
    if (!getLessonPrice(lesson)) return enrol()
    page.showView(<LivePaySheet lesson={lesson} pay={enrol} />)
  },

  showPasswordPopup(lesson: Immutable<LiveLesson>) {
    const { liveIntroductionModel: model } = this
    const enrol = async (code: string) => {
      // If the user has closed the popup while the password was being checked, stay on this page.
      const onOwned = () => page.hideView(node) && this.enterRoom()
      await model.enrol(lesson, { code, onOwned })
      // After a wrong password this is false, which keeps the popup open, so that the user can correct it.
      return ownsCourse(model.infoData.get())
    }
    const node = page.showView(<PasswordPopup placeholder="请输入密码" save={enrol} />)
  },

  /**
   * Called when the user has just enrolled. Replaces this page with the live room. Users without a phone number stay
   * here and are asked for it, to notify them when the lesson starts.
   */
  enterRoom() {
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
      loading: { ...infoData.loading, onRetry: () => this.fetch() },
      recommendData,
      isOwner: this.loginClientModel.isUser(lesson.get('clientId')),
    }
  },
})
export type LiveLessonController = InstanceType<typeof LiveLessonController>
