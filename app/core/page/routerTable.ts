import type { ComponentType } from 'react'
import type { ControllerClass } from '@/core/framework/createClass'

/** What a route renders: a page controller, or a component without props. */
export type PageClass = ControllerClass | ComponentType

export interface PageEntry {
  /** The loaded page. Undefined until `load` has resolved. */
  page?: PageClass
  load(): Promise<void>
  /** Whether guests have to log in before the page opens. */
  isForMembers?: boolean
  /** Whether there is only one screen for each address. Opening the address again moves that screen to the top. */
  isSingleInstance?: boolean
  /** Whether the screen stays open when its user logs out, and closes when a different user logs in. */
  isPersonal?: boolean
}

export interface TabRoute {
  path: string
  controller: PageEntry
}

export type RouterTable = { index: readonly TabRoute[] } & { [pattern: string]: PageEntry | readonly TabRoute[] }

/** A page whose code is loaded when the page is first opened. */
export const lazy = (fetchPage: () => Promise<PageClass>): PageEntry => ({
  async load() {
    this.page = await fetchPage()
  },
})

/** A page whose code is part of the startup bundle. */
export const eager = (page: PageClass): PageEntry => ({ page, load: async () => {} })

/** Requires a login for this route only: another route can show the same page to guests, as the profile tab does. */
export const membersOnly = (entry: PageEntry): PageEntry => ({ ...entry, isForMembers: true })

/** For editors: a second screen for the same address would overwrite newer changes with its older copy. */
export const singleInstance = (entry: PageEntry): PageEntry => ({ ...entry, isSingleInstance: true })

/**
 * For pages whose address contains text that the user typed, such as a search. Other pages are rebuilt from their
 * address when a different user logs in, who would then see that text.
 */
export const boundToUser = (entry: PageEntry): PageEntry => ({ ...entry, isPersonal: true })
