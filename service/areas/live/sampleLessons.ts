import { scene } from '../../pictures/addresses'
import type { Scene } from '../../pictures/scenes'
import { type Course, kinds } from '../../records'
import { LIVE } from '../../shared/courses'
import { teachersIn } from '../../shared/lookup'
import { post } from '../../shared/post'
import type { State } from '../../state'
import type { LessonDetails } from './lessons'

/** The first lesson has these ids; live lessons have two, as content and as courses. */
const FIRST_ID = 11_001
const FIRST_COURSE_ID = 11_501
/** Old enough to leave the new things of the home page alone. */
const AGE = 90 * 24

interface Plan {
  title: string
  summary: string
  picture: Scene
  /** Which of the teachers gives it. */
  teacher: number
  price?: number
  buyNum?: number
  /** Of a series: how many of the lessons that follow belong to it. */
  parts?: number
  /** Hours until it begins. */
  beginsIn?: number
  details?: Partial<LessonDetails>
}

const PASSWORD = 2
const PAID = 3
const OVER = 3

const yearTopics: [title: string, picture: Scene][] = [
  ['一月：草莓奶油蛋糕', ['cake-berry', 'strawberry']],
  ['二月：巧克力与调温', ['chocolate-bar', 'candy']],
  ['三月：樱花和果子', ['moon-cake', 'cherry-blossom']],
  ['四月：柠檬磅蛋糕', ['cake-lemon', 'lemon']],
  ['五月：给妈妈的裱花蛋糕', ['birthday-cake', 'tulip']],
  ['六月：芒果千层', ['cake-matcha', 'mango']],
  ['七月：不用机器的冰淇淋', ['ice-cream', 'blueberries']],
  ['八月：水果塔', ['tart-berry', 'cherries']],
  ['九月：广式月饼', ['moon-cake', 'egg']],
  ['十月：南瓜面包', ['bread', 'butter']],
  ['十一月：苹果派', ['pie', 'red-apple']],
  ['十二月：圣诞树根蛋糕', ['roll-matcha', 'wrapped-gift']],
]

const plans: Plan[] = [
  {
    title: '戚风不塌腰：直播带你烤一只',
    summary: '从分蛋开始，一步一步跟着做。\n课前请准备好 4 个鸡蛋和一只 6 寸活底模具。',
    picture: ['chiffon-vanilla', 'egg', 'glass-of-milk'],
    teacher: 0,
    beginsIn: 30,
  },
  {
    title: '抹茶千层小班课',
    summary: '只对老学员开放，密码在学员群里。',
    picture: ['cake-matcha', 'teapot', 'cherries'],
    teacher: 1,
    beginsIn: 5,
    details: { liveType: PASSWORD, code: 'Matcha88', educationDegreeId: 2 },
  },
  {
    title: '酸种面包：养种到出炉',
    summary: '三个小时，一次讲完酸种的脾气：喂养、判断状态、整形、割口。\n课后一周内，老师在直播间答疑。',
    picture: ['baguette-bread', 'herb', 'butter'],
    teacher: 2,
    price: 39.9,
    beginsIn: 50,
    details: { liveType: PAID, educationDegreeId: 3 },
  },
  {
    title: '可颂开酥，正在直播',
    summary: '黄油和面团一样软硬，酥层才会分明。',
    picture: ['croissant', 'butter', 'hot-beverage'],
    teacher: 0,
    price: 68,
    beginsIn: -0.3,
    details: { liveType: PAID, educationDegreeId: 2 },
  },
  {
    title: '姜饼屋搭建，限 20 人',
    summary: '一人一座小房子，老师逐个看。',
    picture: ['cookie', 'candy', 'wrapped-gift'],
    teacher: 1,
    price: 99,
    buyNum: 20,
    beginsIn: 70,
    details: { liveType: PAID, limitNum: 20 },
  },
  {
    title: '贝果回放：一个面团十二种夹心',
    summary: '直播已经结束，随时可以回看。',
    picture: ['bagel', 'blueberries', 'cheese-wedge'],
    teacher: 2,
    beginsIn: -200,
    details: { state: OVER },
  },
  {
    title: '新课试讲：瑞士卷',
    summary: '还没有人报名。',
    picture: ['roll-matcha', 'strawberry', 'egg'],
    teacher: 0,
    buyNum: 0,
    beginsIn: 120,
  },
  {
    title: '跟着月份烤：十二堂直播课',
    summary:
      '每个月一个主题，用当季的水果和节日做一道点心。十二堂课一次买齐，直播的时候可以提问，错过了也能回看，配方和材料清单在课前一周发给大家，烤箱和厨房秤准备好就行。',
    picture: ['cake-berry', 'mango', 'red-apple'],
    teacher: 2,
    price: 199,
    parts: yearTopics.length,
  },
  ...yearTopics.map(
    ([title, picture], i): Plan => ({
      title,
      summary: '当季的材料，最好的味道。',
      picture,
      teacher: 2,
      price: 25,
      beginsIn: 24 * (30 * (i - 2) + 1),
      details: { liveType: PAID, ...(i < 2 && { state: OVER }) },
    }),
  ),
  {
    title: '新手第一周',
    summary: '从认识烤箱到第一盘曲奇，免费。',
    picture: ['oven-vanilla', 'cookie'],
    teacher: 0,
    parts: 2,
  },
  { title: '烤箱的脾气', summary: '先量温度。', picture: ['oven-vanilla', 'egg'], teacher: 0, beginsIn: 20 },
  { title: '第一次烤曲奇', summary: '黄油要软。', picture: ['cookie', 'butter'], teacher: 0, beginsIn: 44 },
]

const courseIdAt = (index: number) => FIRST_COURSE_ID + index

/** The live lessons and series that the service starts with: some to come, one running, some over. */
export function createLessons(state: State) {
  const teachers = teachersIn(state)
  return plans.map(({ title, summary, picture, teacher, price = 0, buyNum, parts }, i): Course => {
    const contentId = FIRST_ID + i
    return {
      ...post({ contentId, clientId: teachers[teacher], title, summary, picture, hours: AGE + i }),
      type: kinds.course,
      courseId: courseIdAt(i),
      ownerType: LIVE,
      courseType: parts ? 2 : 1,
      price,
      buyNum: buyNum ?? 30 + ((i * 7919) % 400),
      ...(parts && { parts: Array.from({ length: parts }, (_, part) => courseIdAt(i + 1 + part)) }),
    }
  })
}

/** What is particular to the sample lessons, by `courseId`. */
export const plannedDetails = () =>
  plans.map(({ picture, beginsIn = 0, details }, i) => ({
    courseId: courseIdAt(i),
    beginsIn,
    // The first is its cover, as it is of a lesson that a teacher has written.
    details: { images: [scene(picture, FIRST_ID + i), scene(picture, i * 10, 750, 500)], ...details },
  }))
