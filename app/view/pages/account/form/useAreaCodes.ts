import { useEffect, useMemo } from 'react'
import { type FetchFunction, LoadedRecord } from '@/core/list/LoadedRecord'
import { createSharedStateGetter, useSharedState } from '@/core/list/sharedState'
import { jsonStorage } from '@/core/util/jsonStorage'
import type { AreaCodeGroup, AreaCodeSection } from '../accountTypes'

const AREA_CODES_STORAGE_KEY = 'pqo_area_data_key'

const toAreaCodeSection = ({ firstLetter, areaPhoneCode = [] }: AreaCodeGroup): AreaCodeSection => ({
  key: firstLetter,
  firstLetter,
  data: areaPhoneCode.map((area) => ({ key: String(area.areaCode), ...area })),
})

/** Area codes hardly ever change, so they're loaded from the server only once, and then kept on the phone. */
async function loadAreaCodes(get: FetchFunction) {
  const stored = await jsonStorage.get<AreaCodeSection[]>(AREA_CODES_STORAGE_KEY)
  if (stored?.length) return { sections: stored }
  const groups = await get<AreaCodeGroup[] | null>('/account/getAreaCode')
  if (!groups?.length) return
  const sections = groups.map(toAreaCodeSection)
  jsonStorage.set(AREA_CODES_STORAGE_KEY, sections)
  return { sections }
}

const getSharedAreaCodes = createSharedStateGetter(
  (owner) => new LoadedRecord<{ sections: AreaCodeSection[] }>(owner, loadAreaCodes),
)

export function useAreaCodes() {
  const areaCodes = useSharedState(getSharedAreaCodes)
  const held = areaCodes.get()
  const { sections = [] } = useMemo(() => held.toJS() as { sections?: AreaCodeSection[] }, [held])
  useEffect(() => {
    if (areaCodes.get().isEmpty()) areaCodes.fetchOnTap()
  }, [areaCodes])
  return { sections, loading: areaCodes.loading }
}
