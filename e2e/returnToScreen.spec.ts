import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  limitToTopScreen,
  locateOnTopScreen,
  logIn,
  pushScreen,
  tap,
  tapNotification,
  waitForNetworkIdle,
} from './pageHelpers'

/** Returns the scroll offset of the top screen in pixels. */
const getScrollOffset = (page: Page) =>
  page.evaluate(() => {
    const isInFront = (element: Element) => !element.closest('[aria-hidden="true"]') && element.clientWidth > 0
    const offsets = [...document.querySelectorAll('#root *')].filter(isInFront).map(({ scrollTop }) => scrollTop)
    return Math.round(Math.max(...offsets))
  })

for (const { address, way, tab } of [
  { address: '/recipe/1001', way: 1200 },
  { address: '/lesson?contentId=8541', way: 900 },
  { address: '/live', way: 150, tab: '蛋糕' },
]) {
  test(`restores the scroll position of ${address} after two screens were opened above it`, async ({
    page,
    service,
  }) => {
    await service.logIn()
    await page.goto(address)
    await waitForNetworkIdle(page)
    if (tab) await limitToTopScreen(page.getByText(tab)).first().click()
    await page.mouse.move(250, 500)
    await expect(async () => {
      await page.mouse.wheel(0, 300)
      expect(await getScrollOffset(page)).toBeGreaterThanOrEqual(way)
    }).toPass()
    await waitForNetworkIdle(page)
    const left = await getScrollOffset(page)
    for (const above of ['/recipe/1002', '/recipe/1003']) {
      await pushScreen(page, above)
      await waitForNetworkIdle(page)
    }
    await page.goBack()
    await page.goBack()
    await expect.poll(() => getScrollOffset(page)).toBe(left)
  })
}

test('opens a notification above the share panel, and shows the panel again on return', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/dish/3001')
  await page.getByLabel('分享').click()
  await expect(page.getByText('复制链接')).toBeVisible()
  await tapNotification(page, 'mall')
  await expect(locateOnTopScreen(page, '兑换记录')).toBeVisible()
  await expect(page.getByText('复制链接')).toBeHidden()
  await page.goBack()
  await expect(page.getByText('复制链接')).toBeVisible()
})

test('loads a new comment when its notification is tapped, and keeps the text that is being typed', async ({
  browser,
  address,
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/comment/1002')
  await expect(page.getByText('发表评论')).toBeVisible()
  await waitForNetworkIdle(page)
  await page.getByText('发表评论').click()
  await page.getByRole('textbox').fill('烤了两盘')

  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: address })
  await logIn(context, address, 12)
  const other = await context.newPage()
  await other.goto('/comment/1002')
  await other.getByText('发表评论').click()
  await other.getByRole('textbox').fill('真好吃')
  await tap(other, '确定')
  await expect(other.getByText('真好吃')).toBeVisible()
  await context.close()

  await expect(page.getByText('真好吃')).toHaveCount(0)
  await tapNotification(page, 'pqo://app/comment/1002')
  await expect(page.getByText('真好吃')).toHaveCount(1)
  await expect(page.getByRole('textbox')).toHaveValue('烤了两盘')
})

test('asks before a notification closes a form with changes', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/account/profile')
  await tap(page, '更改')
  await page.getByRole('textbox').fill('爱烘焙的小麦')
  await tapNotification(page, 'show')
  await tap(page, '取消')
  await expect(page.getByRole('textbox')).toHaveValue('爱烘焙的小麦')
  await tapNotification(page, 'show')
  await tap(page, '确定')
  await expect(page).toHaveURL('/show')
})
