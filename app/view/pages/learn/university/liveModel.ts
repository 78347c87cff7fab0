import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { categoryCourses } from '../lists/categoryCourses'

interface CourseCategory {
  key: number
  title: string
}

const PATH = '/index/getByType?type=11'

/** The categories of the school, and the courses of each that somebody has looked into. */
export const liveModel = Models.createClass({
  categories: List<Immutable<CourseCategory>>(),
  lists: {} as Record<string, ReturnType<typeof categoryCourses>>,

  async initialize() {
    this.lists = {}
    const stored = await answerCache.get<CourseCategory[]>(PATH)
    if (stored && this.categories.isEmpty()) this.hold(stored)
  },
  hold(categories: CourseCategory[]) {
    this.categories = toImmutable(categories)
    this.change()
  },

  /** Gives whether they have come. */
  async fetchCategory() {
    const rows = await ask<{ categoryId: number; title: string }[]>(PATH)
    if (!rows) return false
    const categories = rows.map(({ categoryId, title }) => ({ key: categoryId, title }))
    answerCache.set(PATH, categories)
    this.hold(categories)
    return true
  },
  getCategory() {
    return this.categories
  },

  fetchList(categoryId: string) {
    return this.listOf(categoryId).fetch()
  },
  getList(categoryId: string) {
    return this.listOf(categoryId).get()
  },
  listOf(categoryId: string) {
    this.lists[categoryId] ??= categoryCourses(this, categoryId)
    return this.lists[categoryId]
  },
})
export type liveModel = InstanceType<typeof liveModel>
