import type { ComponentType } from 'react'
import type { ControllerClass } from '@/core/framework/createClass'

/** What a route shows: a page controller, or a plain component that is drawn without props. */
export type PageClass = ControllerClass | ComponentType

export interface PageEntry {
  /** Set once `load` has fetched the page's modules. */
  page?: PageClass
  load(): Promise<void>
  /** Guests log in before they see it. */
  isForMembers?: boolean
  /** Each address has one screen: opened again, that one comes to the front as it is. */
  isUnique?: boolean
  /** The screen waits for its member, and closes when another one logs in. */
  isPersonal?: boolean
}

export interface TabRoute {
  path: string
  controller: PageEntry
}

export type RouterTable = { index: readonly TabRoute[] } & { [pattern: string]: PageEntry | readonly TabRoute[] }

/** A page whose modules are fetched when it is first opened. */
export const lazy = (fetchPage: () => Promise<PageClass>): PageEntry => ({
  async load() {
    this.page = await fetchPage()
  },
})

/** A page that is part of the start-up code. */
export const eager = (page: PageClass): PageEntry => ({ page, load: async () => {} })

/** An alias of the page may well be open to guests, as one's own page among the tabs is. */
export const membersOnly = (entry: PageEntry): PageEntry => ({ ...entry, isForMembers: true })

/** For what is being written: a second screen would save an older copy. */
export const onlyOnce = (entry: PageEntry): PageEntry => ({ ...entry, isUnique: true })

/** For an address that has what the user has typed: a screen that begins anew would show it to the next member. */
export const personal = (entry: PageEntry): PageEntry => ({ ...entry, isPersonal: true })
