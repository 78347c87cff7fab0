import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, type Course, contentTypes, type Recipe } from '../../records'
import { toCourseRow } from '../../shared/courses'
import { getOpenedContentIds, removeFromHistory } from '../../shared/history'
import { toRecipeRow } from '../../shared/rows'

const getOpenedContents = (call: ApiCall) =>
  getOpenedContentIds(call).flatMap((id) => call.state.contents.get(id) ?? [])
const isRecipe = (content: Content): content is Recipe => content.type === contentTypes.recipe
const isCourse = (content: Content): content is Course => content.type === contentTypes.course

const getContentId = ({ contentId }: Content) => contentId

export const historyHandlers: RequestHandlers = {
  'GET /browserecords/getbrowserecords': (call) =>
    call.paginate(getOpenedContents(call).filter(isRecipe), (recipe) => ({
      clientBrowseRecordId: recipe.contentId,
      contentId: recipe.contentId,
      recipe: toRecipeRow(call, recipe),
    })),
  'POST /browserecords/del': (call) => {
    const all = call.text('isCheckAll') === 'true'
    removeFromHistory(
      call,
      all ? getOpenedContents(call).filter(isRecipe).map(getContentId) : call.texts('contentIds').map(Number),
    )
  },

  'GET /education/getCourseHistory': (call) =>
    call.paginate(getOpenedContents(call).filter(isCourse), (course) => ({
      clientCourseActionId: course.contentId,
      course: toCourseRow(call, course),
    })).data,
  'POST /education/delCourseHistory': (call) => {
    const ids = call.texts('courseIds').map(Number)
    const all = call.text('isCheckAll') === 'true'
    const courses = getOpenedContents(call).filter(isCourse)
    removeFromHistory(call, courses.filter(({ courseId }) => all || ids.includes(courseId)).map(getContentId))
  },
}
