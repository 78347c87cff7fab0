import { gzipSync } from 'node:zlib'
import { expect, type Page } from '@playwright/test'
import sharp from 'sharp'

/** Opens a screen above the current one, as the browser's forward button does: the app does not start anew. */
export async function openAbove(page: Page, address: string) {
  await page.waitForFunction(() => history.state)
  await page.evaluate((path) => {
    history.pushState({ depth: history.state.depth + 1, isOpening: true }, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)
  // The app writes a state of its own once the screen is there.
  await page.waitForFunction(() => !history.state.isOpening)
}

/** Adds up, from now on, the compressed size of the scripts that a page loads. */
export function weighScripts(page: Page) {
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script')
      sizes.push(response.body().then((code) => gzipSync(code).length))
  })
  return async () => (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
}

/** Scrolls down until the text is in view and at rest. */
export async function scrollTo(page: Page, text: string) {
  const target = page.getByText(text).first()
  await page.mouse.move(200, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(target).toBeInViewport({ timeout: 500 })
  }).toPass({ intervals: [0] })
  await target.hover()
}

/** Answers the file dialog that the tap opens with so many pictures, each large enough for its way to be seen. */
export async function choosePictures(page: Page, count: number, tap: () => Promise<void>) {
  const noise = { type: 'gaussian', mean: 128, sigma: 60 } as const
  const buffer = await sharp({ create: { width: 800, height: 600, channels: 3, background: '#fff', noise } })
    .jpeg({ quality: 90 })
    .toBuffer()
  const files = Array.from({ length: count }, (_, place) => ({
    name: `${place}.jpg`,
    mimeType: 'image/jpeg',
    buffer,
  }))
  const choosing = page.waitForEvent('filechooser')
  await tap()
  await (await choosing).setFiles(files)
}
