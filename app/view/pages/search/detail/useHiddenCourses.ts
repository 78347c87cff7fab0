import { useEffect, useState } from 'react'
import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'

const KEY = 'pqo_search_never_show_course'

type Keys = Record<string, boolean>

/** For all screens; nothing until it has been read. */
let hidden: Keys | undefined

/** The courses that the user wants to see above no recipes any more, and the way to add one. */
export function useHiddenCourses() {
  const [keys, setKeys] = useState(hidden)

  useEffect(() => {
    if (hidden) return
    storage
      .getItem(KEY)
      .catch(() => null)
      .then((text) => {
        hidden ??= readJson<Keys>(text) ?? {}
        setKeys(hidden)
      })
  }, [])

  const hide = (key: string | number) => {
    hidden = { ...hidden, [key]: true }
    setKeys(hidden)
    storage.setItem(KEY, JSON.stringify(hidden)).catch(console.warn)
  }
  return [keys, hide] as const
}
