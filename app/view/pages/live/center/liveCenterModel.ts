import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { LiveClassroom } from './classroom'

const complete = (classroom: LiveClassroom) => ({
  ...classroom,
  course: classroom.course ?? [],
  series: classroom.series ?? [],
})

/** The classroom of the teacher whom the screen's address names. */
export const liveCenterModel = recordModel(
  (screen) => new LoadedRecord(screen, '/room/get', { clientId: screen.getSegment(2) }, complete),
)
