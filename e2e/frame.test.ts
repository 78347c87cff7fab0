import { expect, test } from './app'

test('the four tabs', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('页面正在烘焙中')).toBeVisible()
  await page.screenshot({ path: '/tmp/e2e.png' })
})
