import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

interface LiveMyInfo {
  client: { image: string; name: string; isTeacher?: boolean | number }
  /** The user's next lesson. An empty `image` means that there's no next lesson. */
  course: LiveLessonCard
  /** Number of unread messages. */
  letterNum: number
}

export const liveClientModel = createRecordModel((screen) => new LoadedRecord<LiveMyInfo>(screen, '/live/getMyInfo'))
