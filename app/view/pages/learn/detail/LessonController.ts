import { whenLoaded } from '@/components/ui/Loading'
import { staysAwake } from '@/core/device/keepAwake'
import { analyseModule } from '@/core/errors/analyseModule'
import { Controllers, slot } from '@/core/framework/createClass'
import type { StatusBarOption } from '@/core/framework/statusBar'
import { page } from '@/core/page/page'
import { followsPurchases } from '@/core/purchase/purchase'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { lessonModel } from '@/view/shared/lessonModel'
import { leadOn, otherPage } from '@/view/shared/otherPage'
import { isOwned } from '@/view/shared/ownership'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { isSeries } from '../courseOffer'
import { allLessonModel } from '../lists/allLessonModel'
import { teacherLessonModel } from '../lists/teacherLessonModel'
import { LessonScreen } from './LessonScreen'

/** The series for beginners: its bar waits until they have seen what it is about. */
const NEWBIE_SERIES = '10377'

/** A course or a series: what it is about, and how to get it. */
export const LessonController = Controllers.createClass({
  uses: [staysAwake, followsPurchases],
  models: { lessonModel, universityDishModel, allLessonModel, teacherLessonModel },
  passes: { lessonModel: ['collect'], universityDishModel: ['like'] },
  contentId: '',
  /** The user has not rated the course yet. Nothing while that is unknown. */
  isFirstScore: slot<boolean | undefined>(),
  /** The address of the screen that the user comes from. */
  origin: slot<string | undefined>(),
  /** A visit counts once, however often the user comes back to the page. */
  isCounted: false,

  initialize() {
    this.loadView(whenLoaded(LessonScreen, ({ data }) => data.get('educationCourseId') && !otherPage(data, '/lesson')))
    this.contentId = this.lessonModel.getQueryArgv('contentId') ?? ''
  },

  onCreate() {
    const previous = page.getCurrentRoutes().at(-2)
    if (!previous) return
    this.origin = previous.params?.url || previous.name
    analyseModule.trackEventWithMap('enter_lesson_prev', { page: this.origin })
  },
  onShow() {
    this.universityDishModel.fetch('good')
    this.fetch()
  },
  /** The user counts among its students now. */
  onPurchase() {
    this.lessonModel.fetch()
  },

  /** Loads the course and then what depends on it. */
  async fetch() {
    if (!(await this.lessonModel.fetch())) return
    const course = this.lessonModel.get()
    if (await leadOn(this, course, '/lesson')) return
    if (isSeries(course)) this.allLessonModel.fetch()
    this.teacherLessonModel.fetch(course.get('clientId'))
    if (isOwned(course)) this.fetchIsFirstScore()
    if (!this.isCounted) this.countVisit()
  },
  async fetchIsFirstScore() {
    this.isFirstScore = await this.lessonModel.isFirstScore()
    this.__update()
  },
  countVisit() {
    this.isCounted = true
    const isApply = isOwned(this.lessonModel.get())
    const { contentId, origin } = this
    analyseModule.trackEventWithMap('enter_lesson', { contentId, isApply: String(isApply) })
    if (!isApply) {
      analyseModule.trackEventWithMap('enter_lesson_non_purchase', { contentId })
      if (origin) analyseModule.trackEventWithMap('enter_lesson_non_purchase_prev', { page: origin })
    }
    appEventBus.trigger(appEvents.ENTER_LESSON)
  },

  renderStatusBar(): StatusBarOption {
    return { style: 'light-content', backgroundColor: 'transparent' }
  },

  /** Takes a course that costs nothing. `onApplied` runs if the user is still here then. */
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
      isNewbie: contentId === NEWBIE_SERIES,
      isFirstScore: this.isFirstScore,
      isBarHidden: Boolean(lessonModel.getQueryArgv('funcHidden')),
    }
  },
})
export type LessonController = InstanceType<typeof LessonController>
