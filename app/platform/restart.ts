import { reloadAppAsync } from 'expo'
import { HOST } from '@/core/router/hosts'
import { toAddressBarPath } from '@/core/router/publicAddress'
import { storage } from './storage'

const KEY = 'pqo_page_before_restart'

let shownUrl = ''

/** Restarts the app and reopens the page that the user was on. */
export const restart = {
  setPage(url: string) {
    shownUrl = url
  },
  async begin() {
    await storage.setItem(KEY, HOST + toAddressBarPath(shownUrl))
    await reloadAppAsync()
  },
  /**
   * Resolves to the page to reopen after a restart, or to null. Removes it from the storage, so that later starts don't
   * open it again.
   */
  async takePage() {
    const page = await storage.getItem(KEY).catch(() => null)
    if (page) await storage.removeItem(KEY)
    return page
  },
}
