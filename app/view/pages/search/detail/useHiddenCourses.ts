import { useEffect, useState } from 'react'
import { storedJson } from '@/core/util/storedJson'

const KEY = 'pqo_search_never_show_course'

type Keys = Record<string, boolean>

/** For all screens; nothing until it has been read. */
let hidden: Keys | undefined

/** The courses that the user wants to see above no recipes any more, and the way to add one. */
export function useHiddenCourses() {
  const [keys, setKeys] = useState(hidden)

  useEffect(() => {
    if (hidden) return
    storedJson.get<Keys>(KEY).then((stored = {}) => {
      hidden ??= stored
      setKeys(hidden)
    })
  }, [])

  const hide = (key: string | number) => {
    hidden = { ...hidden, [key]: true }
    setKeys(hidden)
    storedJson.set(KEY, hidden)
  }
  return [keys, hide] as const
}
