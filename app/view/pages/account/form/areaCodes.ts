import { useEffect, useState } from 'react'
import { ask } from '@/core/http/ask'
import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'
import type { AreaCodeGroup, AreaCodeSection } from '../accountTypes'

const AREA_DATA_KEY = 'pqo_area_data_key'

/** They hardly ever change, so the phone keeps them for the next run. */
let areaData: AreaCodeSection[] = []

const toSection = ({ firstLetter, areaPhoneCode }: AreaCodeGroup): AreaCodeSection => ({
  key: firstLetter,
  firstLetter,
  data: areaPhoneCode.map((area) => ({ key: String(area.areaCode), ...area })),
})

async function load() {
  if (areaData.length) return
  const stored = await storage.getItem(AREA_DATA_KEY).catch(() => null)
  areaData = readJson<AreaCodeSection[]>(stored) ?? []
  if (areaData.length) return
  const groups = await ask.onTap<AreaCodeGroup[] | null>('/account/getAreaCode')
  areaData = (groups ?? []).map(toSection)
  if (areaData.length) storage.setItem(AREA_DATA_KEY, JSON.stringify(areaData))
}

/** The telephone area codes of all countries, an empty list until they are there. */
export function useAreaCodes() {
  const [sections, setSections] = useState(areaData)
  const [hasFailed, setFailed] = useState(false)
  const fetch = async () => {
    await load()
    setSections(areaData)
    setFailed(!areaData.length)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second try is up to the user
  useEffect(() => {
    fetch()
  }, [])
  return { sections, hasFailed, fetch }
}
