import { useEffect, useState } from 'react'
import { jsonStorage } from '@/core/util/jsonStorage'

const STORAGE_KEY = 'pqo_search_never_show_course'

type HiddenCourseKeys = Record<string, boolean>

/**
 * Keys of the courses that the user has hidden from search results, shared by all screens. Undefined until they have
 * been read from the storage.
 */
let hiddenKeys: HiddenCourseKeys | undefined

/**
 * Returns the keys of courses that the user has hidden from the results of recipe searches, and a function that hides
 * another course. The keys are undefined until they have been read from the storage.
 */
export function useHiddenCourses() {
  const [keys, setKeys] = useState(hiddenKeys)

  useEffect(() => {
    if (hiddenKeys) return
    jsonStorage.get<HiddenCourseKeys>(STORAGE_KEY).then((stored = {}) => {
      hiddenKeys ??= stored
      setKeys(hiddenKeys)
    })
  }, [])

  const hide = (key: string | number) => {
    hiddenKeys = { ...hiddenKeys, [key]: true }
    setKeys(hiddenKeys)
    jsonStorage.set(STORAGE_KEY, hiddenKeys)
  }
  return [keys, hide] as const
}
