import type { ClassifyCourseRow, CourseRow, HomeConfiguration, RecommendRow } from '@/view/pages/home/homeTypes'
import type { Answers, Call } from '../call'
import { classifyPath } from '../content/classify'
import { communities } from '../content/communities'
import { homeBlocks, selectForHome } from '../content/home'
import { contentsOf, isIn, publishedRecipes, related, shuffled } from '../contents'
import { type Content, type Course, kinds } from '../records'
import { authorOf, contentRow } from '../rows'

/** The kinds of `recommend/getContent` and `getRandContent`. */
const COLLECTIONS = '2'

/** What a beginner should bake first. */
const firstBakes = ['曲奇', '厚松饼', '戚风蛋糕', '慕斯杯']

function recommendRow(call: Call, content: Content): RecommendRow {
  const { clientName, clientImage, isFollow } = contentRow(call, content)
  return {
    contentType: content.type,
    contentId: content.contentId,
    courseId: content.type === kinds.course ? content.courseId : undefined,
    courseOwnerType: content.type === kinds.course ? content.ownerType : undefined,
    buyNum: content.type === kinds.course ? content.buyNum : undefined,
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

const courseRow = (call: Call, { contentId, courseId, clientId, title, coverImage, buyNum }: Course): CourseRow => ({
  contentId,
  courseId,
  title,
  image: coverImage,
  buyNum,
  teacherName: authorOf(call, clientId).clientName,
  waterfallAdvertisingImage: coverImage,
})

/** Courses, those about the keyword first. */
function randomCourses(call: Call) {
  const courses = related(shuffled(contentsOf(call, kinds.course)), call.text('keyword'))
  return { ...call.page(courses, (course) => courseRow(call, course)), waterfallAdvertisingIsShow: 1 }
}

function collectionRow(call: Call, content: Content) {
  const totalNum = 'entries' in content ? content.entries.length : 0
  return { ...contentRow(call, content), recommendContentId: content.contentId, totalNum }
}

function classifyCourses(call: Call): ClassifyCourseRow[] {
  const category = classifyPath(call.number('classifyId')).map(({ classifyName }) => classifyName)
  return related(contentsOf(call, kinds.course), call.text('keyword') + category.join(''))
    .slice(0, 3)
    .map(({ contentId, courseId, title, coverImage }) => ({
      classifyRecommendCourseId: contentId,
      title,
      image: coverImage,
      link: `/lesson?contentId=${courseId}`,
    }))
}

/** The home page and the recommendations that other pages show, too. */
export const homeAnswers: Answers = {
  'GET /v2/index/get': ({ visitor }): HomeConfiguration => ({ isNewbie: visitor ? 2 : 1, category: homeBlocks }),
  'GET /community/getTag': () =>
    communities.map(({ communityId, name }) => ({ communityTagId: communityId, tagName: name, communityId })),
  'GET /recommend/getIndexSelect': (call) =>
    call.page(selectForHome([...call.state.contents.values()]), (content) => recommendRow(call, content)),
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
  'GET /recommend/getContent': (call) =>
    call.text('type') === COLLECTIONS
      ? call.page(contentsOf(call, kinds.collection), (content) => collectionRow(call, content))
      : randomCourses(call),
  'GET /recommend/getClassifyCourse': classifyCourses,
  'GET /v2/recommend/getClassifyCourse': () => ({ showNum: 3 }),

  'GET /appmsg/getupdate': () => ({ lastVersion: '1.0.0', url: '', forceUpdate: 0, image: '', description: '' }),
  'GET /remind/getPopups': () => [],
  'GET /remind/getAllRemindNum': ({ member, state }) => ({
    commentNum: 2,
    otherNum: 5,
    rewardNum: 1,
    letterNum: 1,
    questionNum: 0,
    followNum: 3,
    courseNum: 0,
    feedbackNum: 0,
    factionMasterNum: 0,
    showNum: 8,
    pointNum: 0,
    recipeDraftNum: [...state.contents.values()].filter(
      (content) => content.type === kinds.recipe && content.state === 1 && content.clientId === member.clientId,
    ).length,
  }),
  'GET /sign/getClientSign': ({ member }) => ({
    clientId: member.clientId,
    clientImage: member.image,
    todaySign: false,
    continueNum: 3,
    continueRate: '68%',
    missNum: 1,
    patchSignPoint: 50,
    patchSignTime: [],
    chance: 1,
    haveUsed: 0,
    leftBuyChance: 3,
    buySignPoint: 20,
    taskCount: 2,
  }),
}
