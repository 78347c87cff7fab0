import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'
import type { LiveClassroom } from './classroom'

/** The classroom of the teacher whom the screen's address names. */
export const liveCenterModel = recordModel(async (screen) => {
  const classroom = await ask<LiveClassroom>('/room/get', { clientId: screen.getSegment(2) })
  return classroom && { ...classroom, course: classroom.course ?? [], series: classroom.series ?? [] }
})
