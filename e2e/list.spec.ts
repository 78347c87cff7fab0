import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { scrollTo } from './pageHelpers'

/** Ways to pull down the list on the screen by 200 px. */
const pullGestures = {
  async finger(page: Page) {
    const session = await page.context().newCDPSession(page)
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
      session.send('Input.dispatchTouchEvent', { type, touchPoints: heights.map((y) => ({ x: 200, y })) })
    await touch('touchStart', 200)
    for (const height of [220, 300, 400]) await touch('touchMove', height)
    await touch('touchEnd')
  },
  async mouse(page: Page) {
    await page.mouse.move(200, 200)
    await page.mouse.down()
    await page.mouse.move(200, 400, { steps: 5 })
    await page.mouse.up()
  },
}

for (const [name, pull] of Object.entries(pullGestures)) {
  test(`reloads a list when it is pulled down by ${name}`, async ({ page }) => {
    await page.goto('/')
    await expect(page.getByText('原味戚风')).toBeAttached()
    await Promise.all([page.waitForRequest(/getIndexSelect.*pageIndex=0/), pull(page)])
  })
}

test('loads all pages of a list on scrolling, also after one has failed', async ({ page, service }) => {
  await page.goto('/comment/1003')
  await expect(page.getByText('照片拍得太诱人了吧。').first()).toBeVisible()
  await service.overrideResponse('/api/comment/getFloor', { status: 500 })
  await scrollTo(page, '加载失败，点击重试')
  const next = page.waitForResponse((response) => response.ok() && response.url().includes('/comment/getFloor'))
  await service.overrideResponse('/api/comment/getFloor', {})
  // The list may retry automatically just before the tap. Then this text disappears.
  const tap = page.getByText('加载失败，点击重试').click()
  await Promise.race([tap.catch(() => {}), next])
  await scrollTo(page, '可以减两成，再少就影响口感了。')
  await expect(page.getByRole('progressbar')).toHaveCount(0)
})

test('does not keep loading pages when the rows of a list fail to render', { tag: '@faults' }, async ({ page }) => {
  let pages = 0
  await page.route('**/api/comment/getFloor?*', async (route) => {
    const data = Array.from({ length: 10 }, (_, row) => ({ contentId: 10 * pages + row, clientImage: {} }))
    pages++
    await route.fulfill({ json: { code: 0, msg: '', data: { count: 1000, data } } })
  })
  await page.goto('/comment/1003')
  await page.waitForTimeout(8000)
  expect(pages).toBeLessThan(8)
})
