import { withLoadingPage } from '@/components/ui/Loading'
import { keepAwakeMixin } from '@/core/device/keepAwakeMixin'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers, declareField } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { page } from '@/core/page/page'
import { purchaseUpdatesMixin } from '@/core/purchase/purchase'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { getCourseRedirectUrl, redirectToCoursePage } from '@/view/shared/courseRedirect'
import { lessonModel } from '@/view/shared/lessonModel'
import { ownsCourse } from '@/view/shared/ownership'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { isSeries } from '../courseOffer'
import { allLessonModel } from '../lists/allLessonModel'
import { teacherLessonModel } from '../lists/teacherLessonModel'
import { LessonScreen } from './LessonScreen'

/** Id of the series for beginners. On its page, the buy bar appears only after the user has scrolled past the video. */
const NEWBIE_SERIES_ID = '10377'

/** Page that presents a course or a series and offers to buy it. */
export const LessonController = Controllers.createClass({
  uses: [keepAwakeMixin, purchaseUpdatesMixin],
  models: { lessonModel, universityDishModel, allLessonModel, teacherLessonModel },
  passes: { lessonModel: ['collect'], universityDishModel: ['like'] },
  contentId: '',
  /** Whether the user hasn't rated the course yet; undefined until the server has responded. */
  isFirstScore: declareField<boolean | undefined>(),
  /** URL or route name of the previous screen, for analytics. */
  previousPage: declareField<string | undefined>(),
  /** Whether this visit has been reported to analytics. Coming back to the page doesn't count as another visit. */
  isVisitTracked: false,

  initialize() {
    this.loadView(
      withLoadingPage(
        LessonScreen,
        ({ data }) => data.get('educationCourseId') && !getCourseRedirectUrl(data, '/lesson'),
      ),
    )
    this.contentId = this.lessonModel.getQueryArgv('contentId') ?? ''
  },

  onCreate() {
    const previous = page.getCurrentRoutes().at(-2)
    if (!previous) return
    this.previousPage = previous.params?.url || previous.name
    analyseModule.trackEventWithMap('enter_lesson_prev', { page: this.previousPage })
  },
  onShow() {
    this.universityDishModel.fetch('good')
    this.fetch()
  },
  /**
   * Called when a purchase starts, ends or is confirmed. Reloads the course, whose number of learners may have changed.
   */
  onPurchase() {
    this.lessonModel.fetch()
  },

  async fetch() {
    if (!(await this.lessonModel.fetch())) return
    const course = this.lessonModel.get()
    if (await redirectToCoursePage(this, course, '/lesson')) return
    if (isSeries(course)) this.allLessonModel.fetch()
    this.teacherLessonModel.fetch(course.get('clientId'))
    if (ownsCourse(course)) this.fetchIsFirstScore()
    if (!this.isVisitTracked) this.trackVisit()
  },
  async fetchIsFirstScore() {
    this.isFirstScore = await this.lessonModel.isFirstScore()
    this.__update()
  },
  trackVisit() {
    this.isVisitTracked = true
    const isApply = ownsCourse(this.lessonModel.get())
    const { contentId, previousPage } = this
    analyseModule.trackEventWithMap('enter_lesson', { contentId, isApply: String(isApply) })
    if (!isApply) {
      analyseModule.trackEventWithMap('enter_lesson_non_purchase', { contentId })
      if (previousPage) analyseModule.trackEventWithMap('enter_lesson_non_purchase_prev', { page: previousPage })
    }
    appEventBus.trigger(appEvents.ENTER_LESSON)
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  /** Enrolls the user in a free course. */
  applyCourse(onApplied: () => void) {
    return this.lessonModel.buy('free', () => this.isOnTop() && onApplied())
  },

  render() {
    const { lessonModel, contentId } = this
    return {
      data: lessonModel.get(),
      loading: { ...lessonModel.record.loading, onRetry: () => this.fetch() },
      goodDishs: this.universityDishModel.get('good'),
      allLesson: this.allLessonModel.get(),
      teacherLesson: this.teacherLessonModel.get(),
      contentId,
      isNewbie: contentId === NEWBIE_SERIES_ID,
      isFirstScore: this.isFirstScore,
      isBarHidden: Boolean(lessonModel.getQueryArgv('funcHidden')),
    }
  },
})
export type LessonController = InstanceType<typeof LessonController>
