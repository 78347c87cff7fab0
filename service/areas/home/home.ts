import type { HomePageResponse, RecommendRow } from '@/view/pages/home/homeTypes'
import type { ClassifyCourseRow, RecommendedCourseRow } from '@/view/shared/courseTypes'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Content, type Course, contentTypes } from '../../records'
import { getCategoryPath } from '../../shared/categories'
import { getCoursePageLink, getRecommendableCourses } from '../../shared/courses'
import { getContents, getPublishedRecipes, isInCategory, shuffle, sortBySimilarity } from '../../shared/lookup'
import { getAuthorFields, toContentRow } from '../../shared/rows'
import { categoryTopics } from '../../shared/topics'
import { homeBlocks } from './homeBlocks'
import { paginateRecommendedRecipes } from './recommended'

/**
 * Value of `type` in requests for recommended collections. Requests without a `type` are for recipes, and requests with
 * any other `type` are for courses.
 */
const COLLECTIONS_REQUEST_TYPE = '2'

/** The app recommends the recipes in these categories to beginners. */
const beginnerCategories = ['曲奇', '厚松饼', '戚风蛋糕', '慕斯杯']

/** Number of recipes in the home feed before each course, article or collection. */
const RECIPES_BEFORE_OTHER_CONTENT = 4

function getHomeFeed(call: ApiCall) {
  const collections = getContents(call, contentTypes.collection)
  const readings = getContents(call, contentTypes.article).flatMap((article, i): Content[] => [article, collections[i]])
  const others = getContents(call, contentTypes.course).flatMap((course, i): Content[] => [course, readings[i]])
  return getPublishedRecipes(call).flatMap((recipe, i): Content[] => {
    const isLastInRow = i % RECIPES_BEFORE_OTHER_CONTENT === RECIPES_BEFORE_OTHER_CONTENT - 1
    return isLastInRow && others.length ? [recipe, others.shift() as Content] : [recipe]
  })
}

function toHomeFeedRow(call: ApiCall, content: Content): RecommendRow {
  const { clientName, clientImage, isFollow } = toContentRow(call, content)
  const course = content.type === contentTypes.course ? content : undefined
  return {
    contentType: content.type,
    contentId: content.contentId,
    courseId: course?.courseId,
    courseOwnerType: course?.ownerType,
    buyNum: course?.buyNum,
    totalNum: content.type === contentTypes.collection ? content.entries.length : undefined,
    coverTitle: content.title,
    coverImage: content.coverImage,
    coverSummary: content.summary,
    clientName,
    clientImage,
    isFollow,
    likeNum: content.likeNum,
    collectNum: content.collectNum,
  }
}

const toRecommendedCourseRow = (call: ApiCall, course: Course): RecommendedCourseRow => ({
  contentId: course.contentId,
  courseId: course.courseId,
  ownerType: course.ownerType,
  type: course.courseType,
  title: course.title,
  image: course.coverImage,
  buyNum: course.buyNum,
  teacherName: getAuthorFields(call, course.clientId).clientName,
  waterfallAdvertisingImage: course.coverImage,
})

function paginateRandomCourses(call: ApiCall) {
  const courses = sortBySimilarity(shuffle(getRecommendableCourses(call)), call.text('keyword'))
  return { ...call.paginate(courses, (course) => toRecommendedCourseRow(call, course)), waterfallAdvertisingIsShow: 1 }
}

function toCollectionRow(call: ApiCall, content: Content) {
  const totalNum = 'entries' in content ? content.entries.length : 0
  return { ...toContentRow(call, content), recommendContentId: content.contentId, totalNum }
}

function getCoursesForCategory(call: ApiCall): ClassifyCourseRow[] {
  const category = getCategoryPath(call.number('classifyId')).map(({ classifyName }) => classifyName)
  return sortBySimilarity(getRecommendableCourses(call), call.text('keyword') + category.join(''))
    .slice(0, 3)
    .map((course) => ({
      classifyRecommendCourseId: course.contentId,
      title: course.title,
      image: course.coverImage,
      link: getCoursePageLink(course),
    }))
}

/** Handlers for the home page and for recommendations on other pages. */
export const homeHandlers: RequestHandlers = {
  'GET /v2/index/get': ({ visitor }): HomePageResponse => ({ isNewbie: visitor ? 2 : 1, category: homeBlocks }),
  'GET /community/getTag': () =>
    categoryTopics.map(({ communityId, name }) => ({ communityTagId: communityId, tagName: name, communityId })),
  'GET /recommend/getIndexSelect': (call) =>
    call.paginate(getHomeFeed(call), (content) => toHomeFeedRow(call, content)),
  'GET /feed/getMustDo': (call) => {
    const recipes = getPublishedRecipes(call).filter((recipe) =>
      beginnerCategories.some((name) => isInCategory(recipe, name)),
    )
    return { content: call.paginate(recipes, (recipe) => toContentRow(call, recipe)).data }
  },
  'GET /feed/getHotByCommunity': (call) => {
    const community = categoryTopics.find(({ communityId }) => communityId === call.number('communityId'))
    const recipes = getPublishedRecipes(call).filter((recipe) => isInCategory(recipe, community?.category ?? ''))
    return { content: call.paginate(recipes, (recipe) => toContentRow(call, recipe)) }
  },

  'GET /recommend/getRandContent': paginateRandomCourses,
  'GET /recommend/getContent': (call) => {
    const type = call.text('type')
    if (!type) return paginateRecommendedRecipes(call)
    return type === COLLECTIONS_REQUEST_TYPE
      ? call.paginate(getContents(call, contentTypes.collection), (content) => toCollectionRow(call, content))
      : paginateRandomCourses(call)
  },
  'GET /recommend/getClassifyCourse': getCoursesForCategory,
  'GET /v2/recommend/getClassifyCourse': () => ({ showNum: 3 }),

  'GET /appmsg/getupdate': () => ({ lastVersion: '1.0.0', url: '', forceUpdate: 0, image: '', description: '' }),
}
