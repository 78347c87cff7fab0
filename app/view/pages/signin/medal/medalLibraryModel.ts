import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import { askAsMember } from '@/view/shared/askAsMember'
import type { MedalSection } from './medalTypes'

/** All medals that can be earned, in sections. */
export const medalLibraryModel = recordModel(
  (screen) =>
    new LoadedRecord(screen, async (get) => {
      const sections = await askAsMember<MedalSection[]>(get, '/medal/getAll')
      return sections && { sections }
    }),
)
export type medalLibraryModel = InstanceType<typeof medalLibraryModel>
