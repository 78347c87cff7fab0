import type { Scene } from '../../pictures/scenes'
import { type Course, kinds, type Member } from '../../records'
import { enrol } from '../../shared/courses'
import { SAMPLE_MEMBER } from '../../shared/lookup'
import { post } from '../../shared/post'
import { hoursAgo } from '../../shared/time'
import type { State } from '../../state'
import { VIDEO } from './courses'

const FIRST_ID = 8041
const SERIES = 2
const DAY = 24

interface Plan {
  courseId: number
  title: string
  summary: string
  picture: Scene
  price: number
  parts: number[]
  /** Days until its sale ends. */
  daysLeft?: number
}

const plans: Plan[] = [
  {
    courseId: 8541,
    title: '面包与点心全年班：12 节大课',
    summary: '一次买齐，从生吐司学到碱水面包',
    picture: ['bread', 'baguette-bread', 'butter'],
    price: 299,
    parts: [8502, 8508, 8514, 8520, 8518, 8521, 8506, 8507, 8519, 8501, 8504, 8517],
    daysLeft: 5,
  },
  {
    courseId: 8542,
    title: '蛋糕卷与杯子甜品专栏',
    summary: '三节课，一个夏天的下午茶',
    picture: ['roll-matcha', 'mango', 'teapot'],
    price: 128,
    parts: [8512, 8513, 8523],
  },
  {
    courseId: 8543,
    title: '开店之前专栏',
    summary: '拍照、定价、证件，一样不落',
    picture: ['cake-lemon', 'wrapped-gift', 'blossom'],
    price: 59,
    parts: [8522, 8524],
  },
  {
    // The app knows the series for beginners by this id.
    courseId: 10_377,
    title: '新手成长专栏',
    summary: '第一次进厨房，从这里开始',
    picture: ['cookie', 'egg', 'glass-of-milk'],
    price: 19,
    parts: [8521, 8511, 8518],
  },
]

/** What the sample member has bought: single courses that make a series free, and a whole series with its courses. */
const BOUGHT = [8512, 8513, 8523, 8543, 8522, 8524]

/** Courses that are sold together. */
export function createSeries(state: State, courses: Course[]) {
  const series = plans.map(({ daysLeft, parts, ...plan }, i): Course => {
    const teacher = courses.find(({ courseId }) => courseId === parts[0])
    return {
      ...post({ ...plan, contentId: FIRST_ID + i, clientId: teacher?.clientId ?? 0, hours: 5 * DAY * (i + 1) }),
      type: kinds.course,
      courseId: plan.courseId,
      ownerType: VIDEO,
      courseType: SERIES,
      price: plan.price,
      parts,
      buyNum: 640 + i * 517,
      ...(daysLeft && { beginTime: hoursAgo(30 * DAY), endTime: hoursAgo(-daysLeft * DAY) }),
    }
  })
  const member = state.members.get(SAMPLE_MEMBER) as Member
  for (const course of [...courses, ...series]) {
    if (BOUGHT.includes(course.courseId)) enrol({ state, member }, course, course.price, hoursAgo(9 * DAY))
  }
  return series
}
