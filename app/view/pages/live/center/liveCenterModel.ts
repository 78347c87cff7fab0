import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { LiveClassroom } from './classroom'

const addMissingLists = (classroom: LiveClassroom) => ({
  ...classroom,
  course: classroom.course ?? [],
  series: classroom.series ?? [],
})

/** The live lessons and series of the teacher whose id is in the screen's URL. */
export const liveCenterModel = createRecordModel(
  (screen) => new LoadedRecord(screen, '/room/get', { clientId: screen.getSegment(2) }, addMissingLists),
)
