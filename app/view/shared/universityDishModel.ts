import {
  type CourseHomework,
  type Homework,
  type HomeworkItem,
  likeHomework,
  toHomework,
} from '@/components/content/homework'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import type { Rows } from '@/core/list/rows'
import { rec } from '@/core/util/immutable'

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
  /** A homework wherever it stands: a like shows in all lists that have it. */
  everywhere: slot<Rows<Homework>>(),

  initialize() {
    this.courseId = this.getQueryArgv('contentId') ?? ''
    const query = `?educationCourseId=${encodeURIComponent(this.courseId)}`
    this.lists = {
      good: new PageHelper(this, `/dish/getOutstandingCourseContent${query}`, ofCourse),
      new: new PageHelper(this, `/dish/getCourseContent${query}`, ofCourse),
      allNew: new PageHelper(this, '/dish/getNewCourseDish', ofAllCourses),
    }
    const having = (key: RowKey) => Object.values(this.lists).filter((list) => !list.getItem(key).isEmpty())
    this.everywhere = {
      getItem: (key) => having(key)[0]?.getItem(key) ?? (rec({}) as unknown as Homework),
      setItem(homework) {
        const marks = { likeNum: homework.get('likeNum'), visitClient: homework.get('visitClient') }
        const key = homework.get('key')
        for (const list of having(key)) list.setItem(list.getItem(key).merge(marks))
      },
      change: () => this.change(),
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
  like(key: RowKey) {
    return likeHomework(this.everywhere, key, this.courseId || undefined)
  },
})
export type universityDishModel = InstanceType<typeof universityDishModel>
