import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { LiveLesson } from '@/view/shared/liveLesson'

/** The live lesson that the card invites to. */
export const invitationCardModel = recordModel(
  (screen) => new LoadedRecord<LiveLesson>(screen, '/course/get', { educationCourseId: screen.getSegment(2) }),
)
