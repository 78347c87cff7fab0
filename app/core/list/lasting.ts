import { useMemo, useReducer, useState } from 'react'
import { createModel, createModelKey, type ModelNamespace } from '@/core/functionPage/models'
import { WeakList } from '@/core/util/WeakList'
import type { Owner } from './rows'

/**
 * State that outlives its page, one for each id. Who opens it again sees it at once, and a change draws all screens
 * that have it. It ends when its user leaves:
 *
 *     const openDish = lasting('DISH', (owner, contentId) => new LoadedRecord<Dish>(owner, '/dish/get', { contentId }))
 *     …
 *     this.dish = openDish(this, contentId)
 */
export function lasting<Thing>(namespace: ModelNamespace, open: (owner: Owner, id: string) => Thing) {
  return (screen: Owner, id: string | number = '') => {
    const { thing, screens } = createModel(createModelKey(namespace, id), () => {
      const screens = new WeakList<Owner>()
      const owner = {
        change() {
          for (const each of screens) each.change()
        },
      }
      return { thing: open(owner, String(id)), screens }
    })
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
