import { EducationCourseLiveTypeEnum, EducationCourseStateEnum } from '@/components/content/educationCodes'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Scene } from '../../pictures/scenes'
import { type Course, contentTypes } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { LIVE_LESSON_OWNER_TYPE } from '../../shared/courses'
import { getTeacherIds } from '../../shared/lookup'
import type { State } from '../../state'
import type { LessonDetails } from './lessons'

/** Ids of the first sample lesson. Courses have two ids: a `contentId` like all content, and a `courseId`. */
const FIRST_CONTENT_ID = 11_001
const FIRST_COURSE_ID = 11_501
/** Age of the sample lessons in hours: old enough not to appear among the new content on the home page. */
const HOURS_SINCE_CREATION = 90 * 24

interface SampleLesson {
  title: string
  summary: string
  picture: Scene
  /** Index of the lesson's teacher among the sample teachers. */
  teacherIndex: number
  price?: number
  buyNum?: number
  /** For a series: the number of its lessons. They directly follow the series in `sampleLessons`. */
  lessonCount?: number
  /** Hours from now until the lesson starts; negative if it has started. From 24 on, it starts in that day's evening. */
  beginsIn?: number
  details?: Partial<LessonDetails>
}

const { ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum
const { LIVE_AFTER } = EducationCourseStateEnum

const monthlyLessons: [title: string, picture: Scene][] = [
  ['第一课：草莓奶油蛋糕', ['cake-berry', 'strawberry']],
  ['第二课：巧克力与调温', ['chocolate-bar', 'candy']],
  ['第三课：花朵和果子', ['dango', 'cherry-blossom']],
  ['第四课：柠檬磅蛋糕', ['poundCake-lemon', 'lemon']],
  ['第五课：裱花生日蛋糕', ['birthday-cake', 'tulip']],
  ['第六课：芒果千层', ['cake-vanilla', 'mango']],
  ['第七课：香草冰淇淋', ['ice-cream', 'blueberries']],
  ['第八课：水果塔', ['tart-berry', 'cherries']],
  ['第九课：广式莲蓉饼', ['moon-cake', 'egg']],
  ['第十课：黄油吐司', ['bread', 'butter']],
  ['第十一课：苹果派', ['pie', 'red-apple']],
  ['第十二课：巧克力卷', ['roll-cocoa', 'wrapped-gift']],
]

const sampleLessons: SampleLesson[] = [
  {
    title: '戚风不塌腰：直播带你烤一只',
    summary: '从分蛋开始，一步一步跟着做。\n课前请准备好 4 个鸡蛋和一只 6 寸活底模具。',
    picture: ['chiffon-vanilla', 'egg', 'glass-of-milk'],
    teacherIndex: 0,
    beginsIn: 30,
  },
  {
    title: '抹茶千层小班课',
    summary: '只对老学员开放，密码在学员群里。',
    picture: ['cake-matcha', 'teapot', 'cherries'],
    teacherIndex: 1,
    beginsIn: 5,
    details: { liveType: ENCRYPTION, code: 'Matcha88', educationDegreeId: 2 },
  },
  {
    title: '酸种面包：养种到出炉',
    summary: '三个小时，一次讲完酸种的脾气：喂养、判断状态、整形、割口。\n课后一周内，老师在直播间答疑。',
    picture: ['baguette-bread', 'herb', 'butter'],
    teacherIndex: 2,
    price: 39.9,
    beginsIn: 50,
    details: { liveType: TOLL, educationDegreeId: 3 },
  },
  {
    title: '可颂开酥，正在直播',
    summary: '黄油和面团一样软硬，酥层才会分明。',
    picture: ['croissant', 'butter', 'hot-beverage'],
    teacherIndex: 0,
    price: 68,
    beginsIn: -0.3,
    details: { liveType: TOLL, educationDegreeId: 2 },
  },
  {
    title: '姜饼屋搭建，限 20 人',
    summary: '一人一座小房子，老师逐个看。',
    picture: ['gingerbreadHouse', 'candy', 'wrapped-gift'],
    teacherIndex: 1,
    price: 99,
    buyNum: 20,
    beginsIn: 70,
    details: { liveType: TOLL, limitNum: 20 },
  },
  {
    title: '贝果回放：一个面团十二种夹心',
    summary: '直播已经结束，随时可以回看。',
    picture: ['bagel', 'blueberries', 'cheese-wedge'],
    teacherIndex: 2,
    beginsIn: -200,
    details: { state: LIVE_AFTER },
  },
  {
    title: '新课试讲：瑞士卷',
    summary: '新课第一次开讲，想听听大家的意见。',
    picture: ['roll-matcha', 'strawberry', 'egg'],
    teacherIndex: 0,
    buyNum: 0,
    beginsIn: 120,
  },
  {
    title: '每月一烤：十二堂直播课',
    summary:
      '每个月一堂课，学会一道经典点心。十二堂课一次买齐，直播的时候可以提问，错过了也能回看，配方和材料清单在课前一周发给大家，烤箱和厨房秤准备好就行。',
    picture: ['cake-berry', 'mango', 'red-apple'],
    teacherIndex: 2,
    price: 199,
    lessonCount: monthlyLessons.length,
  },
  ...monthlyLessons.map(
    ([title, picture], i): SampleLesson => ({
      title,
      summary: '家常的材料，最好的味道。',
      picture,
      teacherIndex: 2,
      price: 25,
      beginsIn: 24 * (30 * (i - 2) + 1),
      details: { liveType: TOLL, ...(i < 2 && { state: LIVE_AFTER }) },
    }),
  ),
  {
    title: '新手第一周',
    summary: '从认识烤箱到第一盘曲奇，免费。',
    picture: ['oven-vanilla', 'cookie'],
    teacherIndex: 0,
    lessonCount: 2,
  },
  {
    title: '烤箱的脾气',
    summary: '先量温度。',
    picture: ['thermometerInOven', 'bread'],
    teacherIndex: 0,
    beginsIn: 54,
  },
  { title: '第一次烤曲奇', summary: '黄油要软。', picture: ['cookie', 'butter'], teacherIndex: 0, beginsIn: 78 },
]

const getCourseId = (index: number) => FIRST_COURSE_ID + index

/** Creates the sample live lessons and series: some haven't started yet, one is running, some are over. */
export function createLessons(state: State) {
  const teachers = getTeacherIds(state)
  return sampleLessons.map(({ title, summary, picture, teacherIndex, price = 0, buyNum, lessonCount }, i): Course => {
    const contentId = FIRST_CONTENT_ID + i
    return {
      ...createSampleFields({
        contentId,
        clientId: teachers[teacherIndex],
        title,
        summary,
        picture,
        hoursAgo: HOURS_SINCE_CREATION + i,
      }),
      type: contentTypes.course,
      courseId: getCourseId(i),
      ownerType: LIVE_LESSON_OWNER_TYPE,
      courseType: lessonCount ? 2 : 1,
      price,
      buyNum: buyNum ?? 30 + ((i * 7919) % 400),
      ...(lessonCount && {
        seriesCourseIds: Array.from({ length: lessonCount }, (_, part) => getCourseId(i + 1 + part)),
      }),
    }
  })
}

/** Returns the details in which each sample lesson differs from the default details in `lessons.ts`. */
export const createDetailOverrides = () =>
  sampleLessons.map(({ picture, beginsIn = 0, details }, i) => ({
    courseId: getCourseId(i),
    beginsIn,
    // The first picture is the cover, as in lessons that teachers create in the app.
    details: {
      images: [getSceneUrl(picture, FIRST_CONTENT_ID + i), getSceneUrl(picture, i * 10, 750, 500)],
      ...details,
    },
  }))
