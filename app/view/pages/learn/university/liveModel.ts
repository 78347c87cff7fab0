import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { responseCache } from '@/core/util/responseCache'
import { createCategoryCourseList } from '../lists/createCategoryCourseList'

interface CourseCategory {
  key: number
  title: string
}

const CATEGORIES_PATH = '/index/getByType?type=11'

/** The course categories of the school, and a list of courses for each category that the user has opened. */
export const liveModel = Models.createClass({
  categories: List<Immutable<CourseCategory>>(),
  lists: {} as Record<string, ReturnType<typeof createCategoryCourseList>>,

  async initialize() {
    this.lists = {}
    const stored = await responseCache.get<CourseCategory[]>(CATEGORIES_PATH)
    if (stored && this.categories.isEmpty()) this.setCategories(stored)
  },
  setCategories(categories: CourseCategory[]) {
    this.categories = toImmutable(categories)
    this.change()
  },

  async fetchCategory() {
    const rows = await fetchData<{ categoryId: number; title: string }[]>(CATEGORIES_PATH)
    if (!rows) return false
    const categories = rows.map(({ categoryId, title }) => ({ key: categoryId, title }))
    responseCache.set(CATEGORIES_PATH, categories)
    this.setCategories(categories)
    return true
  },
  getCategory() {
    return this.categories
  },

  fetchList(categoryId: string) {
    return this.getOrCreateList(categoryId).fetch()
  },
  getList(categoryId: string) {
    return this.getOrCreateList(categoryId).get()
  },
  getOrCreateList(categoryId: string) {
    this.lists[categoryId] ??= createCategoryCourseList(this, categoryId)
    return this.lists[categoryId]
  },
})
export type liveModel = InstanceType<typeof liveModel>
