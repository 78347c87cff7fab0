import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import type { MedalSection } from './medalTypes'

/** Loads all medals that users can earn, grouped into sections. */
export const medalLibraryModel = createRecordModel(
  (screen) =>
    new LoadedRecord(screen, async (get) => {
      const sections = await fetchWithSessionCheck<MedalSection[] | null>(get, '/medal/getAll')
      // Null means that there are no medals yet.
      return sections === undefined ? undefined : { sections: sections ?? [] }
    }),
)
export type medalLibraryModel = InstanceType<typeof medalLibraryModel>
