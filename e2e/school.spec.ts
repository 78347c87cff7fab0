import type { Locator, Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { limitToTopScreen, pushScreen, scrollTo } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

/** Finds a course on the top screen. The home page below it may contain the same course. */
const course = (page: Page, title: string) => limitToTopScreen(page.getByText(title))

test('opens the list of courses in a series after its purchase, and unlocks them all', async ({ page, service }) => {
  await page.goto('/lesson?contentId=8541')
  await page.getByText('购买专栏').click()
  await page.getByText('确认支付').click()
  // The server never receives the payment notification.
  await service.overrideResponse('/payment/', { status: 500 })
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await page.getByText('我知道了').click()
  await expect(page.getByRole('tab', { name: '课程目录' }).last()).toHaveAttribute('aria-selected', 'true')
  await scrollTo(page, '抹茶甜品全集')
  await course(page, '抹茶甜品全集').click()
  await expect(page).toHaveURL('/learn?contentId=8517&seriesContentId=8541')
  await page.goto('/lesson?contentId=8517')
  await expect(page.getByText('去上课')).toBeVisible()
})

test('scrolls to the first course of a series after its purchase', async ({ page }) => {
  await page.goto('/lesson?contentId=8541')
  await scrollTo(page, '适合谁')
  await page.getByText('购买专栏').click()
  await page.getByText('确认支付').click()
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await page.getByText('我知道了').click()
  const getTop = async (target: Locator) => (await target.boundingBox())?.y ?? 0
  await expect(async () => {
    const tabs = await getTop(limitToTopScreen(page.getByRole('tab', { name: '课程目录' })).last())
    const first = await getTop(limitToTopScreen(page.getByText('去上课')).first())
    expect(first).toBeGreaterThan(tabs)
    expect(first).toBeLessThan(tabs + 200)
  }).toPass()
})

test('opens a live series from the courses of the school', async ({ page }) => {
  await page.goto('/live')
  await course(page, '每月一烤：十二堂直播课').last().click()
  await expect(page).toHaveURL('/live/series/11508')
})

test('redirects a course link to the page for a live lesson or guide video, without an extra step back', async ({
  page,
}) => {
  await page.goto('/')
  for (const kind of ['lesson', 'lessonCart', 'learn']) {
    for (const [id, address] of [
      [8503, '/live/lesson/8503'],
      [7501, '/newbie/video?contentId=7501'],
    ] as const) {
      await pushScreen(page, `/${kind}?contentId=${id}`)
      await expect(page).toHaveURL(address)
      await page.goBack()
      await expect(page).toHaveURL('/')
    }
  }
})

test('does not move the tabs of a series while its introduction loads', async ({ page }) => {
  await page.goto('/lesson?contentId=8542')
  await scrollTo(page, '适合谁')
  const tab = page.getByRole('tab', { name: '课程介绍' }).last()
  const place = async () => (await tab.boundingBox())?.y
  const before = await place()
  await page.getByRole('tab', { name: '课程目录' }).last().click()
  await expect(course(page, '玻璃杯甜品摆摊课')).toBeVisible()
  expect(await place()).toBe(before)
  await tab.click()
  await expect(page.getByText('你会学到')).toBeVisible()
  expect(await place()).toBe(before)
})

test('opens the school on the category in the URL', async ({ page }) => {
  await page.goto('/university?categoryId=10166')
  await expect(course(page, '广式月饼三天速成')).toBeVisible()
  await page.getByRole('tab', { name: '甜点' }).click()
  await course(page, '水果塔与卡仕达酱').click()
  await expect(page).toHaveURL('/lesson?contentId=8507')
})
