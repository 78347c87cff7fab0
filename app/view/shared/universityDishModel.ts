import { type CourseHomework, type HomeworkItem, likeHomework, toHomeworkItem } from '@/components/content/homework'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'

/**
 * Lists of homework, i.e. of bakes that students hand in for a course: the best of a course (`good`), the newest of a
 * course (`new`), and the newest of all courses.
 */
export type HomeworkListKind = 'good' | 'new' | 'allNew'

interface CourseHomeworkResponse {
  content?: { data: CourseHomework[]; count: number }
}

const toCourseHomeworkPage = ({ content }: CourseHomeworkResponse) => ({
  data: (content?.data ?? []).map(toHomeworkItem),
  count: content?.count,
})
const toHomeworkPage = (rows: CourseHomework[]) => ({ data: rows.map(toHomeworkItem) })

/** The homework of the course whose id is in the screen's URL, and of all courses. */
export const universityDishModel = Models.createClass({
  courseId: '',
  lists: declareField<Record<HomeworkListKind, PageHelper<HomeworkItem>>>(),

  initialize() {
    this.courseId = this.getQueryArgv('contentId') ?? ''
    const query = `?educationCourseId=${encodeURIComponent(this.courseId)}`
    this.lists = {
      good: new PageHelper(this, `/dish/getOutstandingCourseContent${query}`, toCourseHomeworkPage),
      new: new PageHelper(this, `/dish/getCourseContent${query}`, toCourseHomeworkPage),
      allNew: new PageHelper(this, '/dish/getNewCourseDish', toHomeworkPage),
    }
  },

  get(kind: HomeworkListKind) {
    return this.lists[kind].get()
  },
  fetch(kind: HomeworkListKind) {
    return this.lists[kind].fetch()
  },
  fetchMore(kind: HomeworkListKind) {
    return this.lists[kind].fetchNext()
  },

  async like(key: RowKey) {
    const list = Object.values(this.lists).find((one) => !one.getItem(key).isEmpty())
    if (list) await likeHomework(list, key, this.courseId || undefined)
  },
})
export type universityDishModel = InstanceType<typeof universityDishModel>
