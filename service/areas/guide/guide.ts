import type { GuideCategory, GuideEntry, GuidePage, GuideRow } from '@/view/pages/courseCommunity/guide/guideTypes'
import type { GuideVideoCourse } from '@/view/pages/courseCommunity/guide/newbieVideoModel'
import { type Answers, type Call, Refusal } from '../../call'
import { wechatOrder } from '../../payments'
import { poster } from '../../pictures/addresses'
import type { Course } from '../../records'
import { coursesAt, linkTo, openCourse } from '../../shared/courses'
import { has, setMark } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'
import { lessonsAbout } from './lessons'

/** What a beginner should bake first, which are courses of the school. */
const MUST_DO = 4
const firstCourses = [8511, 8521, 8518, 8507, 8501, 8504]

/** The courses of each list by its number. */
const lists: Record<number, number[]> = {
  [MUST_DO]: firstCourses,
  1: lessonsAbout('skills'),
  2: lessonsAbout('tools'),
  3: lessonsAbout('materials'),
  5: lessonsAbout('skills'),
  6: [...lessonsAbout('tools'), ...lessonsAbout('materials')],
  7: lessonsAbout('advanced'),
  8: lessonsAbout('specials'),
}

/** So many videos of each list are free. */
const FREE = 1

/** The guide is unlocked as a whole. */
const WHOLE = 1
const isUnlocked = (call: Call) => has(call, 'guide/unlock', WHOLE) === 1
const unlock = (buyer: Pick<Call, 'state' | 'member'>) => setMark(buyer, 'guide/unlock', WHOLE, true)

function guidePage(call: Call): GuidePage {
  const ids = lists[call.number('type')] ?? []
  const toRow = ({ courseId, createTime, title, coverImage }: Course): GuideRow => ({
    courseId,
    createTime,
    title,
    image: coverImage,
    link: '',
    isApply: isUnlocked(call) || ids.indexOf(courseId) < FREE,
  })
  return { courseGuide: call.page(coursesAt(call, ids), toRow).data, isLock: !isUnlocked(call) }
}

/** What is taken off for those who come new, and for each course that they have already. */
const [FULL_PRICE, DISCOUNT, TOPIC_PRICE] = [79.9, 30, 9.9]
const inYuan = (price: number) => Math.round(price * 100) / 100

function unlockSheet(call: Call) {
  call.requireLogin()
  const hadBuyTotalNums = firstCourses.filter((courseId) => has(call, 'enrol', courseId)).length
  const hadBuyTotalPrice = inYuan(hadBuyTotalNums * TOPIC_PRICE)
  const totalPrice = Math.max(0, inYuan(FULL_PRICE - DISCOUNT - hadBuyTotalPrice))
  return { actualPrice: FULL_PRICE, hadBuyTotalNums, hadBuyTotalPrice, totalPrice }
}

function entryOf(call: Call, courseId: number, more: Partial<GuideEntry> = {}): GuideEntry {
  const [course] = coursesAt(call, [courseId])
  const { title, coverImage: image, buyNum } = course
  return { categoryItemId: courseId, link: linkTo(course), image, title, buyNum, ...more }
}

function guideIndex(call: Call): { category: GuideCategory[] } {
  const blocks: Omit<GuideCategory, 'categoryId'>[] = [
    {
      style: '6',
      title: '',
      item: [entryOf(call, 8516, { link: '/video1/high.webm', image: poster('newbie', 750, 420) })],
    },
    { style: 2, title: '', item: [entryOf(call, 8503, { degreeTitle: '进阶' })] },
    {
      style: 3,
      title: '直播预告',
      item: [
        entryOf(call, 8509, { liveType: 2, degreeTitle: '进阶', beginTime: hoursAgo(-24) }),
        entryOf(call, 11_501, { liveType: 1, degreeTitle: '入门', beginTime: hoursAgo(-30) }),
      ],
    },
    { style: 4, title: '最新课程', item: [entryOf(call, 8511, { courseTitle: '蛋糕入门', degreeTitle: '新手' })] },
    { style: 1, title: '', item: [entryOf(call, 8541, { image: poster('bread') })] },
    { style: 15, title: '', item: [] },
  ]
  return { category: blocks.map((block, i) => ({ ...block, categoryId: 7901 + i })) }
}

function guideVideo(call: Call): GuideVideoCourse {
  call.requireLogin()
  const course = openCourse(call)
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
    isCollect: has(call, 'collect', contentId),
  }
}

export const guideAnswers: Answers = {
  'GET /education/getNewbieGuide': guidePage,
  'GET /education/getNewbieGuideIndex': guideIndex,
  'GET /education/unLockNewbieGuide': unlockSheet,
  'GET /course/buyNewbieGuideCourse': (call) => {
    if (isUnlocked(call)) throw new Refusal('你已经解锁过了')
    return wechatOrder(call, unlock)
  },
  'POST /education/applyByNewbieGuide': (call) => {
    if (unlockSheet(call).totalPrice) throw new Refusal('请先支付')
    unlock(call)
  },
  'GET /education/getStartClass': guideVideo,
}
