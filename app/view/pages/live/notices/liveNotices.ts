import { createPageMapper } from '@/components/content/contentItem'
import { getLiveLessonLink } from '@/components/content/getCourseLink'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'

/** A message about a live lesson. */
interface LiveLetter {
  /** Missing if the message isn't about a particular lesson. */
  courseClient?: { educationCourseId: number } | null
  image: string
  title: string
  summary: string
  /** Start time of the lesson, e.g. "2024-03-05 20:00:00". */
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

const toLessonMessageRow = (letter: LiveLetter) => {
  const id = letter.courseClient?.educationCourseId
  // The key includes the time, because there can be several messages about the same lesson.
  return { ...letter, key: `${id} ${letter.createTime}`, link: id ? getLiveLessonLink({ educationCourseId: id }) : '' }
}

const toOrderRow = ({ course }: LiveOrder) => ({
  ...course,
  key: course.orderId,
  link: getLiveLessonLink(course),
})

export type LessonMessageRow = Immutable<ReturnType<typeof toLessonMessageRow>>
export type OrderRow = Immutable<ReturnType<typeof toOrderRow>>

export const liveClientMessageModel = createListModel(
  (screen) => new PageHelper(screen, '/live/getMessage', createPageMapper(toLessonMessageRow)),
)

export const liveClientHistoryModel = createListModel(
  (screen) => new PageHelper(screen, '/live/getOrder', createPageMapper(toOrderRow)),
)
