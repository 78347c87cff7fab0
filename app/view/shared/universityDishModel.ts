import { type CourseHomework, type HomeworkItem, likeHomework, toHomework } from '@/components/content/homework'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'

/** The outstanding and the newest homework of a course, and the newest of all courses. */
export type HomeworkKind = 'good' | 'new' | 'allNew'

interface CourseAnswer {
  content?: { data: CourseHomework[]; count: number }
}

const ofCourse = ({ content }: CourseAnswer) => ({ data: (content?.data ?? []).map(toHomework), count: content?.count })
const ofAllCourses = (rows: CourseHomework[]) => ({ data: rows.map(toHomework) })

/** The homework of the course that the screen's address names, and that of all courses. */
export const universityDishModel = Models.createClass({
  courseId: '',
  lists: slot<Record<HomeworkKind, PageHelper<HomeworkItem>>>(),

  initialize() {
    this.courseId = this.getQueryArgv('contentId') ?? ''
    const query = `?educationCourseId=${encodeURIComponent(this.courseId)}`
    this.lists = {
      good: new PageHelper(this, `/dish/getOutstandingCourseContent${query}`, ofCourse),
      new: new PageHelper(this, `/dish/getCourseContent${query}`, ofCourse),
      allNew: new PageHelper(this, '/dish/getNewCourseDish', ofAllCourses),
    }
  },

  get(kind: HomeworkKind) {
    return this.lists[kind].get()
  },
  fetch(kind: HomeworkKind) {
    return this.lists[kind].fetch()
  },
  fetchMore(kind: HomeworkKind) {
    return this.lists[kind].fetchNext()
  },

  /** Likes a homework, or takes that back. */
  async like(key: RowKey) {
    const list = Object.values(this.lists).find((one) => !one.getItem(key).isEmpty())
    if (list) await likeHomework(list, key, this.courseId || undefined)
  },
})
export type universityDishModel = InstanceType<typeof universityDishModel>
