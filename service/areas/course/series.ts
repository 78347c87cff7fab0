import type { Scene } from '../../pictures/scenes'
import { type Course, contentTypes, type Member } from '../../records'
import { createSampleFields } from '../../shared/contentFields'
import { enroll } from '../../shared/courses'
import { TEST_MEMBER_ID } from '../../shared/lookup'
import { formatHoursAgo } from '../../shared/time'
import type { State } from '../../state'
import { VIDEO_COURSE_OWNER_TYPE } from './courses'

const FIRST_ID = 8041
const SERIES = 2
const HOURS_PER_DAY = 24

interface SampleSeries {
  courseId: number
  title: string
  summary: string
  picture: Scene
  price: number
  parts: number[]
  /** Days until the series is no longer for sale. Undefined if there's no limit. */
  daysLeft?: number
}

const sampleSeries: SampleSeries[] = [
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
    // The app has this id built in for the beginners' series.
    courseId: 10_377,
    title: '新手成长专栏',
    summary: '第一次进厨房，从这里开始',
    picture: ['cookie', 'egg', 'glass-of-milk'],
    price: 19,
    parts: [8521, 8511, 8518],
  },
]

/**
 * `courseId`s of the courses that the test member owns: series 8543 with both its courses, and the three courses of
 * series 8542. So the test member can get series 8542 itself for free.
 */
const TEST_MEMBER_COURSE_IDS = [8512, 8513, 8523, 8543, 8522, 8524]

/**
 * Creates the sample series, which sell several courses together. Also enrolls the test member in
 * `TEST_MEMBER_COURSE_IDS`.
 */
export function createSeries(state: State, courses: Course[]) {
  const series = sampleSeries.map(({ daysLeft, parts, ...plan }, i): Course => {
    const teacher = courses.find(({ courseId }) => courseId === parts[0])
    return {
      ...createSampleFields({
        ...plan,
        contentId: FIRST_ID + i,
        clientId: teacher?.clientId ?? 0,
        hoursAgo: 5 * HOURS_PER_DAY * (i + 1),
      }),
      type: contentTypes.course,
      courseId: plan.courseId,
      ownerType: VIDEO_COURSE_OWNER_TYPE,
      courseType: SERIES,
      price: plan.price,
      seriesCourseIds: parts,
      buyNum: 640 + i * 517,
      ...(daysLeft && {
        beginTime: formatHoursAgo(30 * HOURS_PER_DAY),
        endTime: formatHoursAgo(-daysLeft * HOURS_PER_DAY),
      }),
    }
  })
  const member = state.members.get(TEST_MEMBER_ID) as Member
  for (const course of [...courses, ...series]) {
    if (TEST_MEMBER_COURSE_IDS.includes(course.courseId))
      enroll({ state, member }, course, course.price, formatHoursAgo(9 * HOURS_PER_DAY))
  }
  return series
}
