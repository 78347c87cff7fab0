import { useMemo, useReducer, useState } from 'react'
import { onUserLeave } from '@/core/session/userState'
import { WeakList } from '@/core/util/WeakList'
import type { ListOwner } from './rows'

/**
 * Returns a getter for state that several screens share. All screens that call the getter with the same id share one
 * instance, and re-render when it changes. It stays in memory after its screens have closed, until the user logs out or
 * a different user logs in:
 *
 *     const getSharedMedal = createSharedStateGetter(
 *       (owner, medalId) => new LoadedRecord<Medal>(owner, '/medal/get', { medalId }),
 *     )
 *     …
 *     this.medal = getSharedMedal(this, medalId)
 */
export function createSharedStateGetter<Thing>(createState: (owner: ListOwner, id: string) => Thing) {
  const instances = new Map<string, { thing: Thing; screens: WeakList<ListOwner> }>()
  onUserLeave(() => instances.clear())
  const createInstance = (id: string) => {
    const screens = new WeakList<ListOwner>()
    const owner = {
      change() {
        for (const each of screens) each.change()
      },
    }
    const instance = { thing: createState(owner, id), screens }
    instances.set(id, instance)
    return instance
  }
  return (screen: ListOwner, id: string | number = '') => {
    const { thing, screens } = instances.get(String(id)) ?? createInstance(String(id))
    screens.add(screen)
    return thing
  }
}

/**
 * Hook that returns the shared state for an id, and re-renders the component when that state changes:
 *
 *     const medal = useSharedState(getSharedMedal, medalId)
 */
export function useSharedState<Thing>(
  getState: (screen: ListOwner, id?: string | number) => Thing,
  id?: string | number,
) {
  const [, change] = useReducer((draws: number) => draws + 1, 0)
  const [screen] = useState(() => ({ change }))
  return useMemo(() => getState(screen, id), [getState, screen, id])
}
