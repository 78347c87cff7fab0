import type { ComponentType } from 'react'
import type { ControllerClass } from '@/core/framework/createClass'

export type PageClass = ControllerClass | ComponentType

export interface PageEntry {
  /** The loaded page. Undefined until `load` has resolved. */
  page?: PageClass
  load(): Promise<void>
  /** Whether guests have to log in before the page opens. */
  isForMembers?: boolean
  /** Whether there is only one screen for each address. Opening the address again moves that screen to the top. */
  isSingleInstance?: boolean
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

/**
 * Makes guests log in before the page opens through this route. Another route may show the same page to guests, as the
 * profile tab does.
 */
export const membersOnly = (entry: PageEntry): PageEntry => ({ ...entry, isForMembers: true })

/**
 * Allows only one screen for each address of the page. Used for editors: if the same content were open in two of them,
 * one would overwrite the changes saved by the other.
 */
export const singleInstance = (entry: PageEntry): PageEntry => ({ ...entry, isSingleInstance: true })
