import { useMemo, useReducer, useState } from 'react'
import { onUserLeave } from '@/core/session/userState'
import { WeakList } from '@/core/util/WeakList'
import type { Owner } from './rows'

/**
 * State that outlives its page, one for each id. Who opens it again sees it at once, and a change draws all screens
 * that have it. It ends when its user leaves:
 *
 *     const openDish = lasting((owner, contentId) => new LoadedRecord<Dish>(owner, '/dish/get', { contentId }))
 *     …
 *     this.dish = openDish(this, contentId)
 */
export function lasting<Thing>(open: (owner: Owner, id: string) => Thing) {
  const held = new Map<string, { thing: Thing; screens: WeakList<Owner> }>()
  onUserLeave(() => held.clear())
  const begin = (id: string) => {
    const screens = new WeakList<Owner>()
    const owner = {
      change() {
        for (const each of screens) each.change()
      },
    }
    const begun = { thing: open(owner, id), screens }
    held.set(id, begun)
    return begun
  }
  return (screen: Owner, id: string | number = '') => {
    const { thing, screens } = held.get(String(id)) ?? begin(String(id))
    screens.add(screen)
    return thing
  }
}

/** The same for a component: `const menu = useLasting(openMenu, recipeId)`. */
export function useLasting<Thing>(open: (screen: Owner, id?: string | number) => Thing, id?: string | number) {
  const [, change] = useReducer((draws: number) => draws + 1, 0)
  const [screen] = useState(() => ({ change }))
  return useMemo(() => open(screen, id), [open, screen, id])
}
