import type { Page } from '@playwright/test'
import { expect, test } from './app'

/** Each pulls whatever lies under the middle of the screen down by 200. */
const pulls = {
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

for (const [name, pull] of Object.entries(pulls)) {
  test(`a list that is pulled down by ${name} loads anew`, async ({ page }) => {
    await page.goto('/comment/1002')
    await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
    await Promise.all([page.waitForRequest(/getFloor/), pull(page)])
  })
}
