import type { Answers, Call } from '../../call'
import { type Content, type Course, kinds, type Recipe } from '../../records'
import { courseItem } from '../../shared/courses'
import { forget, openedBy } from '../../shared/history'
import { recipeRow } from '../../shared/rows'

const opened = (call: Call) => openedBy(call).flatMap((id) => call.state.contents.get(id) ?? [])
const isRecipe = (content: Content): content is Recipe => content.type === kinds.recipe
const isCourse = (content: Content): content is Course => content.type === kinds.course

const idOf = ({ contentId }: Content) => contentId

/** What a member has opened. */
export const historyAnswers: Answers = {
  'GET /browserecords/getbrowserecords': (call) =>
    call.page(opened(call).filter(isRecipe), (recipe) => ({
      clientBrowseRecordId: recipe.contentId,
      contentId: recipe.contentId,
      recipe: recipeRow(call, recipe),
    })),
  'POST /browserecords/del': (call) => {
    const all = call.text('isCheckAll') === 'true'
    forget(call, all ? opened(call).filter(isRecipe).map(idOf) : call.texts('contentIds').map(Number))
  },

  'GET /education/getCourseHistory': (call) =>
    call.page(opened(call).filter(isCourse), (course) => ({
      clientCourseActionId: course.contentId,
      course: courseItem(call, course),
    })).data,
  'POST /education/delCourseHistory': (call) => {
    const ids = call.texts('courseIds').map(Number)
    const all = call.text('isCheckAll') === 'true'
    const courses = opened(call).filter(isCourse)
    forget(call, courses.filter(({ courseId }) => all || ids.includes(courseId)).map(idOf))
  },
}
