import { gzipSync } from 'node:zlib'
import type { Page } from '@playwright/test'

/** Opens a screen above the current one, as the browser's forward button does: the app does not start anew. */
export const openAbove = (page: Page, address: string) =>
  page.evaluate((path) => {
    history.pushState({ depth: history.state.depth + 1 }, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)

/** Adds up, from now on, the compressed size of the scripts that a page loads. */
export function weighScripts(page: Page) {
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script')
      sizes.push(response.body().then((code) => gzipSync(code).length))
  })
  return async () => (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
}
