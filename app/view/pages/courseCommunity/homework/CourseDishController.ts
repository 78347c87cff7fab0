import { commentModel } from '@/components/content/commentModel'
import { checkComment, writeComment } from '@/components/content/writeComment'
import { isKnown } from '@/components/ui/FirstView'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { openCommentWarn } from '@/core/panel/openCommentWarn'
import { loginClientModel } from '@/core/session/loginClientModel'
import { dishModel } from '@/view/shared/dishModel'
import { CourseDishScreen } from './CourseDishScreen'

/** One homework, with what the teacher says about it. */
export const CourseDishController = Controllers.createClass({
  models: { dishModel, commentModel, loginClientModel },
  passes: { dishModel: ['like', 'followAndUnFollow', 'deleteDish'] },

  initialize() {
    this.loadView(whenLoaded(CourseDishScreen, ({ data }) => data.get('contentId'), '作业详情'))
  },

  onCreate() {
    const contentId = Number(this.commentModel.getSegment(1))
    checkComment({ contentId, rootId: contentId })
  },
  onShow() {
    this.fetch()
  },
  /** Who has logged in meanwhile may be its student or its teacher. */
  fetch() {
    const { dishModel, commentModel } = this
    return Promise.all([dishModel.fetch(), dishModel.fetchCourseByDish(), commentModel.fetchByTeacher()])
  },

  /** Sends the teacher's words once a phone is bound. Gives whether they stand. */
  async writeComment(text: string) {
    return Boolean(await openCommentWarn(() => this.send(text)))
  },
  async send(text: string) {
    const contentId = this.dishModel.getDishData().get('contentId')
    const reload = () => this.commentModel.fetchByTeacher()
    const isSent = await withLoading(writeComment({ contentId, text, rootId: contentId, reload }))
    if (isSent) reload()
    return isSent
  },

  render() {
    const { dishModel } = this
    const course = dishModel.getCourseByDishData()
    const comments = this.commentModel.getByTeacher()
    return {
      data: dishModel.getDishData(),
      loading: { ...dishModel.dish.loading, onRetry: () => this.fetch() },
      courseByDishData: course,
      teacherComment: comments.get('data').first(),
      isWhole: !course.isEmpty() && isKnown(comments),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type CourseDishController = InstanceType<typeof CourseDishController>
