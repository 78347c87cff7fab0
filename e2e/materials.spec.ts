/*
 * Checks that converting a recipe to another mould size changes the amounts only on confirmation,
 * and that clearing the conversion undoes it.
 */
import { expect, kitTest as test } from './app'

test('the amounts follow the size of the learner’s own mould', async ({ page }) => {
  await page.goto('/dev?section=materials')
  await page.getByText('方模换算').click()
  const length = page.getByLabel('长度')
  await expect(length.getByText('20cm')).toBeInViewport()
  // Ten entries of half a centimetre, and a little more.
  await length.hover()
  await page.mouse.wheel(0, 410)
  await page.getByText('取消').click()
  await expect(page.getByText('106.3g')).toBeHidden()

  await page.getByText('方模换算').click()
  await length.hover()
  await page.mouse.wheel(0, 410)
  // Ten steps of 0.5 cm lead from 20cm to 25cm, so the picker must have started at 20cm again
  // after the cancelled attempt.
  await expect(length.getByText('25cm')).toHaveCSS('opacity', '1')
  await page.getByText('换算', { exact: true }).click()
  await expect(page.getByText('106.3g')).toBeVisible()
  await page.getByText('清除换算').click()
  await expect(page.getByText('106.3g')).toBeHidden()
})
