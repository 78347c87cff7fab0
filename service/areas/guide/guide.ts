import type {
  GuideBlockData,
  GuideBlockEntry,
  GuideListResponse,
  GuideRow,
} from '@/view/pages/courseCommunity/guide/guideTypes'
import type { GuideVideoCourse } from '@/view/pages/courseCommunity/guide/newbieVideoModel'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { createWechatOrder } from '../../payments'
import { getPresetBannerUrl } from '../../pictures/pictureUrls'
import type { Course } from '../../records'
import { getCoursePageLink, getCoursesById, visitRequestedCourse } from '../../shared/courses'
import { hasMark, setMark } from '../../shared/marks'
import { toLessonCard } from '../live/lessons'
import { getVideoIds } from './guideVideos'

/**
 * Id of the list of courses that a beginner should take first. These are regular courses, not videos of the beginner
 * guide.
 */
const BEGINNER_COURSES_LIST_ID = 4
const beginnerCourseIds = [8511, 8521, 8518, 8507, 8501, 8504]

/** The `courseId`s in each list of the beginner guide, by the `type` that the app requests. */
const courseIdsByList: Record<number, number[]> = {
  [BEGINNER_COURSES_LIST_ID]: beginnerCourseIds,
  1: getVideoIds('skills'),
  2: getVideoIds('tools'),
  3: getVideoIds('materials'),
  5: getVideoIds('skills'),
  6: [...getVideoIds('tools'), ...getVideoIds('materials')],
  7: getVideoIds('advanced'),
  8: getVideoIds('specials'),
}

/** Number of videos in each list that users can watch without buying the guide. */
const FREE_VIDEOS_PER_LIST = 1

/** Id for the mark "guide/unlock": always the same, since users unlock the whole guide at once, not single videos. */
const WHOLE_GUIDE_ID = 1
const isGuideUnlocked = (call: ApiCall) => hasMark(call, 'guide/unlock', WHOLE_GUIDE_ID) === 1
const unlock = (buyer: Pick<ApiCall, 'state' | 'member'>) => setMark(buyer, 'guide/unlock', WHOLE_GUIDE_ID, true)

function getGuideList(call: ApiCall): GuideListResponse {
  const ids = courseIdsByList[call.number('type')] ?? []
  const toRow = ({ courseId, createTime, title, coverImage }: Course): GuideRow => ({
    courseId,
    createTime,
    title,
    image: coverImage,
    link: '',
    isApply: isGuideUnlocked(call) || ids.indexOf(courseId) < FREE_VIDEOS_PER_LIST,
  })
  return { courseGuide: call.paginate(getCoursesById(call, ids), toRow).data, isLock: !isGuideUnlocked(call) }
}

/**
 * Price of the guide in yuan, the discount that everyone gets, and the discount for each beginner course that the user
 * already owns.
 */
const [FULL_PRICE, DISCOUNT, OWNED_COURSE_DISCOUNT] = [79.9, 30, 9.9]
const roundToCents = (price: number) => Math.round(price * 100) / 100

function getUnlockPrices(call: ApiCall) {
  call.requireLogin()
  const hadBuyTotalNums = beginnerCourseIds.filter((courseId) => hasMark(call, 'enrol', courseId)).length
  const hadBuyTotalPrice = roundToCents(hadBuyTotalNums * OWNED_COURSE_DISCOUNT)
  const totalPrice = Math.max(0, roundToCents(FULL_PRICE - DISCOUNT - hadBuyTotalPrice))
  return { actualPrice: FULL_PRICE, hadBuyTotalNums, hadBuyTotalPrice, totalPrice }
}

function createGuideBlockEntry(call: ApiCall, courseId: number, more: Partial<GuideBlockEntry> = {}): GuideBlockEntry {
  const [course] = getCoursesById(call, [courseId])
  const { title, coverImage: image, buyNum } = course
  return { categoryItemId: courseId, link: getCoursePageLink(course), image, title, buyNum, ...more }
}

function createLessonEntry(call: ApiCall, courseId: number) {
  const [course] = getCoursesById(call, [courseId])
  const { liveType, degreeTitle, beginTime } = toLessonCard(call, course)
  return createGuideBlockEntry(call, courseId, { liveType, degreeTitle, beginTime })
}

function createGuideStartPage(call: ApiCall): { category: GuideBlockData[] } {
  const blocks: Omit<GuideBlockData, 'categoryId'>[] = [
    {
      style: 6,
      title: '',
      item: [
        createGuideBlockEntry(call, 8516, { link: '/video1/high.webm', image: getPresetBannerUrl('newbie', 750, 420) }),
      ],
    },
    { style: 2, title: '', item: [createLessonEntry(call, 11_504)] },
    {
      style: 3,
      title: '直播预告',
      item: [createLessonEntry(call, 8509), createLessonEntry(call, 11_501)],
    },
    {
      style: 4,
      title: '最新课程',
      item: [createGuideBlockEntry(call, 8511, { courseTitle: '蛋糕入门', degreeTitle: '新手' })],
    },
    { style: 1, title: '', item: [createGuideBlockEntry(call, 8541, { image: getPresetBannerUrl('bread') })] },
    { style: 15, title: '', item: [] },
  ]
  return { category: blocks.map((block, i) => ({ ...block, categoryId: 7901 + i })) }
}

function getGuideVideo(call: ApiCall): GuideVideoCourse {
  call.requireLogin()
  const course = visitRequestedCourse(call)
  const { contentId, courseId, title, summary, coverImage } = course
  const onServer = (server: number, name: string) => `/video${server}/${name}.webm?guide=${courseId}`
  return {
    educationCourseId: courseId,
    contentId,
    title,
    image: coverImage,
    step: [{ hDVideoUrl2: onServer(2, 'high'), sDVideoUrl: onServer(1, 'standard') }],
    introduces: [
      {
        introduce: `<p>${summary}</p>
          <p>视频里先看一遍失败的样子，再看成功的样子，这样你就知道差在哪一步。</p>
          <p>还有疑问？到<a href="/questionAndAnswer">烘焙问答</a>里问一问。</p>`,
      },
    ],
    isCollect: hasMark(call, 'collect', contentId),
  }
}

export const guideHandlers: RequestHandlers = {
  'GET /education/getNewbieGuide': getGuideList,
  'GET /education/getNewbieGuideIndex': createGuideStartPage,
  'GET /education/unLockNewbieGuide': getUnlockPrices,
  'GET /course/buyNewbieGuideCourse': (call) => {
    if (isGuideUnlocked(call)) throw new RequestError('你已经解锁过了')
    return createWechatOrder(call, unlock)
  },
  'POST /education/applyByNewbieGuide': (call) => {
    if (getUnlockPrices(call).totalPrice) throw new RequestError('请先支付')
    unlock(call)
  },
  'GET /education/getStartClass': getGuideVideo,
}
