import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { Medal } from './medalTypes'

/** The medal that the screen's address names. */
export const medalModel = recordModel(
  (screen) => new LoadedRecord<Medal>(screen, '/medal/get', { medalId: screen.getSegment(1) }),
)
export type medalModel = InstanceType<typeof medalModel>
