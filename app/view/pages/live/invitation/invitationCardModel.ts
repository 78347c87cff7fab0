import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { LiveLesson } from '@/view/shared/liveLesson'

/** The live lesson that the invitation card is for. */
export const invitationCardModel = createRecordModel(
  (screen) => new LoadedRecord<LiveLesson>(screen, '/course/get', { educationCourseId: screen.getSegment(2) }),
)
