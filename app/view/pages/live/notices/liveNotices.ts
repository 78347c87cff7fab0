import { pageOf } from '@/components/content/contentItem'
import { liveLink } from '@/components/content/courseLink'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'

/** A message about a live lesson. */
interface LiveLetter {
  /** Absent when it is about no lesson in particular. */
  courseClient?: { educationCourseId: number } | null
  image: string
  title: string
  summary: string
  /** Of the lesson, "yyyy-MM-dd hh:mm:ss" as all times. */
  beginTime: string
  createTime: string
}

/** A live lesson or series that the user has paid for. */
interface LiveOrder {
  course: {
    orderId: number | string
    educationCourseId: number
    type: number
    title: string
    summary: string
    price: number
    beginTime: string
    image: string
  }
}

const toLetter = (letter: LiveLetter) => {
  const id = letter.courseClient?.educationCourseId
  // There may be several about one lesson.
  return { ...letter, key: `${id} ${letter.createTime}`, link: id ? liveLink({ educationCourseId: id }) : '' }
}

const toOrder = ({ course }: LiveOrder) => ({
  ...course,
  key: course.orderId,
  link: liveLink(course),
})

export type LetterRow = Immutable<ReturnType<typeof toLetter>>
export type OrderRow = Immutable<ReturnType<typeof toOrder>>

export const liveClientMessageModel = listModel(
  (screen) => new PageHelper(screen, '/live/getMessage', pageOf(toLetter)),
)

export const liveClientHistoryModel = listModel((screen) => new PageHelper(screen, '/live/getOrder', pageOf(toOrder)))
