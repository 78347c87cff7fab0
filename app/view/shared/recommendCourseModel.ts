import { List } from 'immutable'
import { courseLink } from '@/components/content/courseLink'
import { storageKeys } from '@/core/device/storageKeys'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { ClassifyCourseRow, CourseCard, CourseRow } from './courseTypes'

export type CourseList = List<Immutable<CourseCard>>

interface CoursePage {
  data: CourseRow[]
  waterfallAdvertisingIsShow: number
}

/** The lists that stand in for any other that was never fetched. */
const RANDOM = 'random_course_key'
const NEWBIE = 'random_newbie_course_key'
const SEARCH = '/recommend/getRandContent?type=5'
const HOME = storageKeys.RECOMMEND_COURSE_KEY

/** Where the next start finds the lists that it shows first. */
const STORED = {
  [RANDOM]: '/recommend/getRandContent',
  [HOME]: `/recommend/getRandContent${HOME}`,
  [NEWBIE]: '/recommend/getContent?type=4',
}

/** All screens share what any of them has fetched. */
const lists = new Map<string, CourseList>()
const classifyCourses = new Map<string, List<Immutable<ClassifyCourseRow & { key: number }>>>()
const showNums = new Map<string, number>()
let isWaterfallAdShown = 0

const restored = Promise.all(
  Object.entries(STORED).map(async ([key, storageKey]) => {
    lists.set(key, toImmutable((await answerCache.get<CourseCard[]>(storageKey)) ?? []))
  }),
)

const toCard = (row: CourseRow): CourseCard => ({
  key: row.contentId,
  courseId: row.courseId,
  link: courseLink({ ...row, educationCourseId: row.courseId }),
  clientName: row.teacherName || row.clientName || '',
  image: row.image || row.coverImage || '',
  buyNum: row.buyNum,
  title: row.title,
  waterfallAdvertisingImage: row.waterfallAdvertisingImage,
})

/**
 * The courses that pages recommend beside their own content. Each load gives the list that it has brought; after a
 * refusal the former one stays.
 */
export const recommendCourseModel = Models.createClass({
  async initialize() {
    await restored
    this.change()
  },

  /**
   * Courses at random, those about the keyword first. With `keepIfPresent` a list that is on screen stays,
   * and the new one waits for the next start.
   */
  async fetchRandomCourse(key = '', pageSize = 10, keepIfPresent = false, keyword = '') {
    await restored
    const answer = await ask.quietly<CoursePage | null>('/recommend/getRandContent', { type: 3, pageSize, keyword })
    return this.keep(answer, key || RANDOM, key === HOME ? HOME : RANDOM, keepIfPresent)
  },

  /** Courses that go with the title of a recipe, an article or a video. */
  fetchRandomCourseWithKey(title: string) {
    return this.fetchRandomCourse('', 10, false, title)
  },

  async fetchNewbieCourse() {
    await restored
    const answer = await ask.quietly<CoursePage | null>('/recommend/getContent', { type: 4, pageSize: 10 })
    return this.keep(answer, NEWBIE, NEWBIE)
  },

  keep(answer: CoursePage | null | undefined, key: string, storedAs: keyof typeof STORED, isKept = false) {
    if (answer === undefined) return
    const courses = (answer?.data ?? []).map(toCard)
    answerCache.set(STORED[storedAs], courses)
    isWaterfallAdShown = answer?.waterfallAdvertisingIsShow ?? 0
    if (!isKept || !lists.get(key)?.size) lists.set(key, toImmutable(courses))
    this.change()
    return lists.get(key) as CourseList
  },

  /** The courses of a category. */
  async fetch(classifyId: number | string, keyword: string, type: number) {
    const params = { type, keyword: keyword || undefined, classifyId: classifyId || undefined }
    const rows = await ask.quietly<ClassifyCourseRow[] | null>('/recommend/getClassifyCourse', params)
    if (rows === undefined) return
    const courses = toImmutable((rows ?? []).map((row) => ({ ...row, key: row.classifyRecommendCourseId })))
    classifyCourses.set(`${classifyId}_${type}`, courses)
    this.change()
    return courses
  },

  async fetchSearchRandomCourse(pageSize = 50) {
    const answer = await ask.quietly<CoursePage | null>('/recommend/getRandContent', { type: 5, pageSize })
    if (answer === undefined) return
    const courses = toImmutable((answer?.data ?? []).map(toCard))
    lists.set(SEARCH, courses)
    this.change()
    return courses
  },

  /** How many courses a search for the keyword shows. */
  async fetchCourseClassifyShowNum(keyword: string) {
    const params = { keyword, type: 1 }
    const answer = await ask.quietly<{ showNum?: number }>('/v2/recommend/getClassifyCourse', params)
    if (answer) showNums.set(keyword, answer.showNum || 1)
    return this.getCourseClassifyShowNum(keyword)
  },

  get: (classifyId: number | string, type: number) => classifyCourses.get(`${classifyId}_${type}`) ?? List(),
  getRandomCourse: (key = '') => lists.get(key) ?? lists.get(RANDOM) ?? (List() as CourseList),
  getNewbieCourse: () => lists.get(NEWBIE) ?? (List() as CourseList),
  getSearchRandomCourse: () => lists.get(SEARCH) ?? lists.get(RANDOM) ?? (List() as CourseList),
  getCourseClassifyShowNum: (keyword: string) => showNums.get(keyword) ?? 1,
  getWaterfallAdIsShow: () => isWaterfallAdShown,
})
export type recommendCourseModel = InstanceType<typeof recommendCourseModel>
