import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { fetchWithSessionCheck } from '@/view/shared/fetchWithSessionCheck'
import type { MedalSection } from './medalTypes'

/** Loads all medals that users can earn, grouped into sections. */
export const medalLibraryModel = createRecordModel(
  (screen) =>
    new LoadedRecord(screen, async (get) => {
      const sections = await fetchWithSessionCheck<MedalSection[]>(get, '/medal/getAll')
      return sections && { sections }
    }),
)
export type medalLibraryModel = InstanceType<typeof medalLibraryModel>
