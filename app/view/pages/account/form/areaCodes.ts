import { useEffect, useMemo } from 'react'
import { type Ask, LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting, useLasting } from '@/core/list/lasting'
import { storedJson } from '@/core/util/storedJson'
import type { AreaCodeGroup, AreaCodeSection } from '../accountTypes'

const AREA_DATA_KEY = 'pqo_area_data_key'

const toSection = ({ firstLetter, areaPhoneCode }: AreaCodeGroup): AreaCodeSection => ({
  key: firstLetter,
  firstLetter,
  data: areaPhoneCode.map((area) => ({ key: String(area.areaCode), ...area })),
})

/** They hardly ever change, so the phone keeps them for the next run. */
async function load(get: Ask) {
  const stored = await storedJson.get<AreaCodeSection[]>(AREA_DATA_KEY)
  if (stored?.length) return { sections: stored }
  const groups = await get<AreaCodeGroup[] | null>('/account/getAreaCode')
  if (!groups?.length) return
  const sections = groups.map(toSection)
  storedJson.set(AREA_DATA_KEY, sections)
  return { sections }
}

const openAreaCodes = lasting((owner) => new LoadedRecord<{ sections: AreaCodeSection[] }>(owner, load))

/** The telephone area codes of all countries, an empty list until they are there. */
export function useAreaCodes() {
  const areaCodes = useLasting(openAreaCodes)
  const held = areaCodes.get()
  const { sections = [] } = useMemo(() => held.toJS() as { sections?: AreaCodeSection[] }, [held])
  useEffect(() => {
    if (areaCodes.get().isEmpty()) areaCodes.fetchOnTap()
  }, [areaCodes])
  return { sections, loading: areaCodes.loading }
}
