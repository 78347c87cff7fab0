import type { ask } from '@/core/http/ask'
import { onUserLeave } from '@/core/session/userState'
import type { Immutable } from '@/core/util/immutable'
import type { AnyRow } from './everywhere'
import { LoadedRecord } from './LoadedRecord'
import type { Owner } from './rows'

/**
 * Records that show at once when they are opened again: each begins with what any screen has held last of it.
 *
 *     const openCourse = recordCache<Course>()
 *     …
 *     this.record = openCourse(this, courseId, (ask) => ask<Course>('/course/get', { courseId }))
 */
export function recordCache<Fields extends object>() {
  let cache = new Map<string, Immutable<Fields>>()
  // They carry the user's marks. Screens that are still open go on with the old map.
  onUserLeave(() => {
    cache = new Map()
  })

  return (owner: Owner, id: string, load: (get: typeof ask.onTap) => Promise<Fields | null | undefined>) => {
    const records = cache
    const keeper = {
      change() {
        const held = record.get()
        if (!(held as AnyRow).isEmpty()) records.set(id, held)
        owner.change()
      },
    }
    const record = new LoadedRecord(keeper, load)
    const former = records.get(id)
    if (former) record.set(former)
    return record
  }
}
