import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'
import type { LiveLesson } from '@/view/shared/liveLesson'

/** The live lesson that the card invites to. */
export const invitationCardModel = recordModel((screen) =>
  ask<LiveLesson>('/course/get', { educationCourseId: screen.getSegment(2) }),
)
