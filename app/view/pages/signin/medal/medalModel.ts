import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Medal } from './medalTypes'

export const medalModel = createRecordModel(
  (screen) => new LoadedRecord<Medal>(screen, '/medal/get', { medalId: screen.getSegment(1) }),
)
export type medalModel = InstanceType<typeof medalModel>
