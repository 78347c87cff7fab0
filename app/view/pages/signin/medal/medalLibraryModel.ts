import { recordModel } from '@/core/http/recordModel'
import type { MedalSection } from './medalTypes'

/** All medals that can be earned, in sections. */
export const medalLibraryModel = recordModel(async (_, get) => {
  const sections = await get<MedalSection[]>('/medal/getAll')
  return sections && { sections }
})
export type medalLibraryModel = InstanceType<typeof medalLibraryModel>
