import type { HomeConfiguration, RecommendRow } from '@/view/pages/home/homeTypes'
import type { ClassifyCourseRow, CourseRow } from '@/view/shared/courseTypes'
import type { Answers, Call } from '../../call'
import { type Content, type Course, kinds } from '../../records'
import { classifyPath } from '../../shared/classify'
import { communities } from '../../shared/communities'
import { LIVE, linkTo, schoolCourses } from '../../shared/courses'
import { contentsOf, isIn, publishedRecipes, related, shuffled } from '../../shared/lookup'
import { authorOf, contentRow } from '../../shared/rows'
import { homeBlocks } from './homeBlocks'
import { recommendedRecipes } from './recommended'

/** The `type` for which `recommend/getContent` gives collections; all others give courses, and none recipes. */
const COLLECTIONS = '2'

/** What a beginner should bake first. */
const firstBakes = ['曲奇', '厚松饼', '戚风蛋糕', '慕斯杯']

/** After so many recipes the home feed shows something else. */
const RECIPES_IN_A_ROW = 4

/** The home selection: recipes with courses, articles and collections between them. */
function homeSelection(call: Call) {
  const collections = contentsOf(call, kinds.collection)
  const readings = contentsOf(call, kinds.article).flatMap((article, i): Content[] => [article, collections[i]])
  const others = contentsOf(call, kinds.course).flatMap((course, i): Content[] => [course, readings[i]])
  return publishedRecipes(call).flatMap((recipe, i): Content[] => {
    const isLastInRow = i % RECIPES_IN_A_ROW === RECIPES_IN_A_ROW - 1
    return isLastInRow && others.length ? [recipe, others.shift() as Content] : [recipe]
  })
}

function recommendRow(call: Call, content: Content): RecommendRow {
  const { clientName, clientImage, isFollow } = contentRow(call, content)
  const course = content.type === kinds.course ? content : undefined
  return {
    contentType: content.type,
    contentId: content.contentId,
    courseId: course?.courseId,
    courseOwnerType: course?.ownerType,
    buyNum: course?.buyNum,
    totalNum: content.type === kinds.collection ? content.entries.length : undefined,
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

const courseRow = (call: Call, course: Course): CourseRow => ({
  contentId: course.contentId,
  courseId: course.courseId,
  ownerType: course.ownerType,
  type: course.courseType,
  title: course.title,
  image: course.coverImage,
  buyNum: course.buyNum,
  teacherName: authorOf(call, course.clientId).clientName,
  waterfallAdvertisingImage: course.coverImage,
})

/** What stands on its own: the lessons of a live series are recommended with it. */
function recommendable(call: Call) {
  const courses = schoolCourses(call)
  const inSeries = new Set(courses.flatMap(({ ownerType, parts = [] }) => (ownerType === LIVE ? parts : [])))
  return courses.filter(({ courseId }) => !inSeries.has(courseId))
}

/** Courses, those about the keyword first. */
function randomCourses(call: Call) {
  const courses = related(shuffled(recommendable(call)), call.text('keyword'))
  return { ...call.page(courses, (course) => courseRow(call, course)), waterfallAdvertisingIsShow: 1 }
}

function collectionRow(call: Call, content: Content) {
  const totalNum = 'entries' in content ? content.entries.length : 0
  return { ...contentRow(call, content), recommendContentId: content.contentId, totalNum }
}

function classifyCourses(call: Call): ClassifyCourseRow[] {
  const category = classifyPath(call.number('classifyId')).map(({ classifyName }) => classifyName)
  return related(recommendable(call), call.text('keyword') + category.join(''))
    .slice(0, 3)
    .map((course) => ({
      classifyRecommendCourseId: course.contentId,
      title: course.title,
      image: course.coverImage,
      link: linkTo(course),
    }))
}

/** The home page and the recommendations that other pages show, too. */
export const homeAnswers: Answers = {
  'GET /v2/index/get': ({ visitor }): HomeConfiguration => ({ isNewbie: visitor ? 2 : 1, category: homeBlocks }),
  'GET /community/getTag': () =>
    communities.map(({ communityId, name }) => ({ communityTagId: communityId, tagName: name, communityId })),
  'GET /recommend/getIndexSelect': (call) => call.page(homeSelection(call), (content) => recommendRow(call, content)),
  'GET /feed/getMustDo': (call) => {
    const recipes = publishedRecipes(call).filter((recipe) => firstBakes.some((name) => isIn(recipe, name)))
    return { content: call.page(recipes, (recipe) => contentRow(call, recipe)).data }
  },
  'GET /feed/getHotByCommunity': (call) => {
    const community = communities.find(({ communityId }) => communityId === call.number('communityId'))
    const recipes = publishedRecipes(call).filter((recipe) => isIn(recipe, community?.category ?? ''))
    return { content: call.page(recipes, (recipe) => contentRow(call, recipe)) }
  },

  'GET /recommend/getRandContent': randomCourses,
  'GET /recommend/getContent': (call) => {
    const type = call.text('type')
    if (!type) return recommendedRecipes(call)
    return type === COLLECTIONS
      ? call.page(contentsOf(call, kinds.collection), (content) => collectionRow(call, content))
      : randomCourses(call)
  },
  'GET /recommend/getClassifyCourse': classifyCourses,
  'GET /v2/recommend/getClassifyCourse': () => ({ showNum: 3 }),

  'GET /appmsg/getupdate': () => ({ lastVersion: '1.0.0', url: '', forceUpdate: 0, image: '', description: '' }),
}
