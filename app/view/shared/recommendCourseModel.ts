import { List } from 'immutable'
import { getCourseLink } from '@/components/content/getCourseLink'
import { storageKeys } from '@/core/device/storageKeys'
import { Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { responseCache } from '@/core/util/responseCache'
import type { ClassifyCourseRow, CourseCard, RecommendedCourseRow } from './courseTypes'

export type CourseList = List<Immutable<CourseCard>>

interface RecommendedCoursesResponse {
  data: RecommendedCourseRow[]
  waterfallAdvertisingIsShow: number
}

/** Keys of the lists of recommended courses in `courseLists`. The random list is shown until the others are loaded. */
const RANDOM_LIST_KEY = 'random_course_key'
const NEWBIE_LIST_KEY = 'random_newbie_course_key'
const SEARCH_LIST_KEY = '/recommend/getRandContent?type=5'
const HOME_LIST_KEY = storageKeys.RECOMMEND_COURSE_KEY

/** Storage keys of the lists that are cached for the next start of the app. */
const STORAGE_KEYS = {
  [RANDOM_LIST_KEY]: '/recommend/getRandContent',
  [HOME_LIST_KEY]: `/recommend/getRandContent${HOME_LIST_KEY}`,
  [NEWBIE_LIST_KEY]: '/recommend/getContent?type=4',
}

/**
 * The loaded lists, shared by all screens. The keys are the constants above, or those that are passed to
 * `fetchRandomCourse`.
 */
const courseLists = new Map<string, CourseList>()
const coursesByCategory = new Map<string, List<Immutable<ClassifyCourseRow & { key: number }>>>()
const courseCountsByKeyword = new Map<string, number>()
let waterfallAdFlag = 0

const whenRestored = Promise.all(
  Object.entries(STORAGE_KEYS).map(async ([key, storageKey]) => {
    courseLists.set(key, toImmutable((await responseCache.get<CourseCard[]>(storageKey)) ?? []))
  }),
)

const toCourseCard = (row: RecommendedCourseRow): CourseCard => ({
  key: row.contentId,
  courseId: row.courseId,
  link: getCourseLink({ ...row, educationCourseId: row.courseId }),
  clientName: row.teacherName || row.clientName || '',
  image: row.image || row.coverImage || '',
  buyNum: row.buyNum,
  title: row.title,
  waterfallAdvertisingImage: row.waterfallAdvertisingImage,
})

/**
 * Courses that are recommended next to other content, e.g. below a recipe. The functions that load a list resolve to
 * the list. If the request fails, they resolve to undefined and keep the previous list.
 */
export const recommendCourseModel = Models.createClass({
  async initialize() {
    await whenRestored
    this.change()
  },

  /**
   * Loads random courses into the list with this `key`. Courses that match the keyword come first. With
   * `keepIfPresent`, a list that already contains courses doesn't change: the new courses are only cached for the next
   * start of the app.
   */
  async fetchRandomCourse(key = '', pageSize = 10, keepIfPresent = false, keyword = '') {
    await whenRestored
    const response = await fetchData.quietly<RecommendedCoursesResponse | null>('/recommend/getRandContent', {
      type: 3,
      pageSize,
      keyword,
    })
    return this.saveCourses(
      response,
      key || RANDOM_LIST_KEY,
      key === HOME_LIST_KEY ? HOME_LIST_KEY : RANDOM_LIST_KEY,
      keepIfPresent,
    )
  },

  /** Loads random courses. Those that match the title, e.g. of a recipe or an article, come first. */
  fetchRandomCourseWithKey(title: string) {
    return this.fetchRandomCourse('', 10, false, title)
  },

  async fetchNewbieCourse() {
    await whenRestored
    const response = await fetchData.quietly<RecommendedCoursesResponse | null>('/recommend/getContent', {
      type: 4,
      pageSize: 10,
    })
    return this.saveCourses(response, NEWBIE_LIST_KEY, NEWBIE_LIST_KEY)
  },

  saveCourses(
    response: RecommendedCoursesResponse | null | undefined,
    key: string,
    storedAs: keyof typeof STORAGE_KEYS,
    isKept = false,
  ) {
    if (response === undefined) return
    const courses = (response?.data ?? []).map(toCourseCard)
    responseCache.set(STORAGE_KEYS[storedAs], courses)
    waterfallAdFlag = response?.waterfallAdvertisingIsShow ?? 0
    if (!isKept || !courseLists.get(key)?.size) courseLists.set(key, toImmutable(courses))
    this.change()
    return courseLists.get(key) as CourseList
  },

  /** Loads the courses that are recommended for a category of recipes. */
  async fetch(classifyId: number | string, keyword: string, type: number) {
    const params = { type, keyword: keyword || undefined, classifyId: classifyId || undefined }
    const rows = await fetchData.quietly<ClassifyCourseRow[] | null>('/recommend/getClassifyCourse', params)
    if (rows === undefined) return
    const courses = toImmutable((rows ?? []).map((row) => ({ ...row, key: row.classifyRecommendCourseId })))
    coursesByCategory.set(`${classifyId}_${type}`, courses)
    this.change()
    return courses
  },

  async fetchSearchRandomCourse(pageSize = 50) {
    const response = await fetchData.quietly<RecommendedCoursesResponse | null>('/recommend/getRandContent', {
      type: 5,
      pageSize,
    })
    if (response === undefined) return
    const courses = toImmutable((response?.data ?? []).map(toCourseCard))
    courseLists.set(SEARCH_LIST_KEY, courses)
    this.change()
    return courses
  },

  /** Resolves to the number of courses to show in the results of a search for the keyword. */
  async fetchCourseClassifyShowNum(keyword: string) {
    const params = { keyword, type: 1 }
    const response = await fetchData.quietly<{ showNum?: number }>('/v2/recommend/getClassifyCourse', params)
    if (response) courseCountsByKeyword.set(keyword, response.showNum || 1)
    return this.getCourseClassifyShowNum(keyword)
  },

  get: (classifyId: number | string, type: number) => coursesByCategory.get(`${classifyId}_${type}`) ?? List(),
  getRandomCourse: (key = '') => courseLists.get(key) ?? courseLists.get(RANDOM_LIST_KEY) ?? (List() as CourseList),
  getNewbieCourse: () => courseLists.get(NEWBIE_LIST_KEY) ?? (List() as CourseList),
  getSearchRandomCourse: () =>
    courseLists.get(SEARCH_LIST_KEY) ?? courseLists.get(RANDOM_LIST_KEY) ?? (List() as CourseList),
  getCourseClassifyShowNum: (keyword: string) => courseCountsByKeyword.get(keyword) ?? 1,
  getWaterfallAdIsShow: () => waterfallAdFlag,
})
export type recommendCourseModel = InstanceType<typeof recommendCourseModel>
