import { useMemo, useReducer, useState } from 'react'
import { onUserLeave } from '@/core/session/userState'
import { WeakList } from '@/core/util/WeakList'
import type { ListOwner } from './rows'

/**
 * For state that several screens share. Returns a function that returns the same instance to all screens, one for each
 * id. A change re-renders all of them. Instances are kept when their screens close, until the user logs out or another
 * one logs in:
 *
 *     const getSharedDish = createSharedStateGetter((owner, contentId) => new LoadedRecord<Dish>(owner, '/dish/get', { contentId }))
 *     …
 *     this.dish = getSharedDish(this, contentId)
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
 *     const dish = useSharedState(getSharedDish, contentId)
 */
export function useSharedState<Thing>(
  getState: (screen: ListOwner, id?: string | number) => Thing,
  id?: string | number,
) {
  const [, change] = useReducer((draws: number) => draws + 1, 0)
  const [screen] = useState(() => ({ change }))
  return useMemo(() => getState(screen, id), [getState, screen, id])
}
