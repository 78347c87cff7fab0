import { reloadAppAsync } from 'expo'
import { HOST } from '@/core/router/hosts'
import { shownAddress } from '@/core/router/shownAddress'
import { storage } from './storage'

const KEY = 'pqo_page_before_restart'

let shown = ''

/** Lets the app begin anew, on the page that the user is on. */
export const restart = {
  setPage(url: string) {
    shown = url
  },
  async begin() {
    await storage.setItem(KEY, HOST + shownAddress(shown))
    await reloadAppAsync()
  },
  /** Gives the page that the app shall open again. */
  async takePage() {
    const page = await storage.getItem(KEY).catch(() => null)
    if (page) await storage.removeItem(KEY)
    return page
  },
}
