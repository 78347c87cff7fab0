import type { ComponentType } from 'react'
import type { ControllerClass } from '@/core/framework/createClass'

/** What a route shows: a page controller, or a plain component that is drawn without props. */
export type PageClass = ControllerClass | ComponentType

/** A page whose modules are fetched when it is first opened. */
export interface PageEntry {
  page?: PageClass
  load(): Promise<PageClass>
}

export interface TabRoute {
  path: string
  controller: PageEntry
}

export type RouterTable = { index: readonly TabRoute[] } & { [pattern: string]: PageEntry | readonly TabRoute[] }

/** `lazy(() => import('./RecipeDetailController').then((m) => m.RecipeDetailController))` */
export function lazy(fetchPage: () => Promise<PageClass>): PageEntry {
  let loading: Promise<PageClass> | undefined
  const entry: PageEntry = {
    load() {
      loading ??= fetchPage().then(
        (page) => {
          entry.page = page
          return page
        },
        (error) => {
          // The next try asks for the modules again.
          loading = undefined
          throw error
        },
      )
      return loading
    },
  }
  return entry
}

/** A page that is part of the start-up code. */
export const eager = (page: PageClass): PageEntry => ({ page, load: () => Promise.resolve(page) })
