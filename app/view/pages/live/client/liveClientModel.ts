import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

interface LiveMyInfo {
  client: { image: string; name: string; isTeacher?: boolean | number }
  /** The next lesson. Its `image` is empty when there is none. */
  course: LiveLessonCard
  /** How many messages are unread. */
  letterNum: number
}

/** The user's own corner of the live lessons. */
export const liveClientModel = recordModel((screen) => new LoadedRecord<LiveMyInfo>(screen, '/live/getMyInfo'))
