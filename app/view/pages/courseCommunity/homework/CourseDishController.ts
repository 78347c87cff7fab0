import { commentModel } from '@/components/content/commentModel'
import { writeComment } from '@/components/content/writeComment'
import { withLoadingPage } from '@/components/ui/Loading'
import { isFirstPageSettled } from '@/components/ui/LoadingCover'
import { Controllers } from '@/core/framework/createClass'
import { mountedLists } from '@/core/list/mountedLists'
import { withLoading } from '@/core/page/loading'
import { openCommentWarn } from '@/core/panel/openCommentWarn'
import { loginState } from '@/core/session/loginState'
import { dishModel } from '@/view/shared/dishModel'
import { CourseDishScreen } from './CourseDishScreen'

/** The page of a student's homework for a course (photos of what they have baked), with the teacher's comment. */
export const CourseDishController = Controllers.createClass({
  models: { dishModel, commentModel },
  passes: { dishModel: ['like', 'followAndUnFollow', 'deleteDish'] },

  initialize() {
    this.loadView(withLoadingPage(CourseDishScreen, ({ data }) => data.get('contentId'), '作业详情'))
  },

  onShow() {
    this.fetch()
  },
  /**
   * Reloads everything each time the page is shown: the responses depend on the user, who may have logged in on another
   * screen.
   */
  fetch() {
    const { dishModel, commentModel } = this
    return Promise.all([dishModel.fetch(), dishModel.fetchCourseByDish(), commentModel.fetchByTeacher()])
  },

  /**
   * Sends the teacher's comment. If no phone number is bound to the teacher's account, asks for one instead. Resolves
   * to true if the comment was saved.
   */
  async writeComment(text: string) {
    return Boolean(await openCommentWarn(() => this.sendComment(text)))
  },
  async sendComment(text: string) {
    const contentId = this.dishModel.getDishData().get('contentId')
    const isSent = await withLoading(writeComment({ contentId, text }))
    if (isSent) {
      this.commentModel.fetchByTeacher()
      // Add the label "已点评" ("reviewed") to this homework in the lists on other open screens.
      mountedLists.patchRecord({ contentId }, (row) => row.setIn(['isComment'], 1))
    }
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
      isFullyLoaded: !course.isEmpty() && isFirstPageSettled(comments),
      loginClientId: loginState.getClientId(),
    }
  },
})
export type CourseDishController = InstanceType<typeof CourseDishController>
