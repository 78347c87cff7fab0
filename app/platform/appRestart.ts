import { reloadAppAsync } from 'expo'
import { HOST } from '@/core/router/hosts'
import { toAddressBarPath } from '@/core/router/publicAddress'
import { storage } from './storage'

const STORAGE_KEY = 'pqo_page_before_restart'

let currentPageUrl = ''

/** Restarts the app and reopens the page that the user was on. */
export const appRestart = {
  setPage(url: string) {
    currentPageUrl = url
  },
  async begin() {
    await storage.setItem(STORAGE_KEY, HOST + toAddressBarPath(currentPageUrl))
    await reloadAppAsync()
  },
  /**
   * Resolves to the page to reopen after a restart, or to null. Removes it from the storage, so that later starts don't
   * open it again.
   */
  async takePage() {
    const page = await storage.getItem(STORAGE_KEY).catch(() => null)
    if (page) await storage.removeItem(STORAGE_KEY)
    return page
  },
}
