import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { MedalSection } from './medalTypes'

/** All medals that can be earned, in sections. */
export const medalLibraryModel = recordModel(
  (screen) => new LoadedRecord(screen, '/medal/getAll', {}, (sections: MedalSection[]) => ({ sections })),
)
export type medalLibraryModel = InstanceType<typeof medalLibraryModel>
