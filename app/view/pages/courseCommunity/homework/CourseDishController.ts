import { commentModel } from '@/components/content/commentModel'
import { withLoading } from '@/core/dialog/loading'
import { openCommentWarn } from '@/core/dialog/openCommentWarn'
import { Controllers } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { loginClientModel } from '@/core/session/loginClientModel'
import { oneAtATime } from '@/core/util/oneAtATime'
import { dishModel } from '@/view/shared/dishModel'
import { CourseDishView } from './CourseDishView'

/** One homework, with what the teacher says about it. */
export const CourseDishController = Controllers.createClass({
  models: { dishModel, commentModel, loginClientModel },

  initialize() {
    this.loadView(CourseDishView)
    this.send = oneAtATime(this.send.bind(this))
  },

  onCreate() {
    this.dishModel.fetchCourseByDish()
    this.fetchByTeacher()
    return this.dishModel.fetch()
  },
  /** Who has logged in meanwhile may be its student or its teacher. */
  onResume() {
    this.onCreate()
  },
  fetchByTeacher() {
    return this.commentModel.fetchByTeacher()
  },

  like() {
    return this.dishModel.like()
  },
  followAndUnFollow() {
    return this.dishModel.followAndUnFollow()
  },
  delete() {
    this.dishModel.deleteDish()
  },

  /** Sends the teacher's words once a phone is bound. `done` runs when the service has taken them. */
  writeComment(text: string, done: () => void) {
    return openCommentWarn(() => this.send(text, done))
  },
  async send(text: string, done: () => void) {
    const contentId = this.dishModel.getDishData().get('contentId')
    if (!(await withLoading(tell('/comment/writeComment', { contentId, text })))) return
    done()
    await this.fetchByTeacher()
  },

  render() {
    return {
      data: this.dishModel.getDishData(),
      hasFailed: this.dishModel.hasFailed,
      courseByDishData: this.dishModel.getCourseByDishData(),
      teacherComment: this.commentModel.getByTeacher().get('data').first(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type CourseDishController = InstanceType<typeof CourseDishController>
