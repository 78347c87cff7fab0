import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { locateOnTopScreen, pushScreen, recordRequestPaths, tap, waitForNetworkIdle } from './pageHelpers'

const HOUR_MS = 3_600_000
const API_URL_PATTERN = /\/api2?\//

/** Simulates that the app was in the background for this many hours. */
async function simulateBackground(page: Page, hours: number) {
  const setVisibility = (state: string) =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await setVisibility('hidden')
  await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + hours * HOUR_MS)
  await setVisibility('visible')
}

test('offers the next check-in when the user returns to the app on the next day', async ({ page, service }) => {
  await service.logIn()
  await service.overrideResponse('/api/sevensign/getClientSign', { data: { isShow: false } })
  await page.goto('/signinWheel')
  await tap(page, '签到')
  await tap(page, '确定')
  await expect(locateOnTopScreen(page, '补签2天')).toBeVisible()
  await waitForNetworkIdle(page)
  await page.route('**/sign/getClientSign?*', async (route) => {
    const { data, ...answer } = await (await route.fetch()).json()
    await route.fulfill({ json: { ...answer, data: { ...data, todaySign: false } } })
  })
  const loads = recordRequestPaths(page, 'getClientSign')
  await simulateBackground(page, 0.001)
  await waitForNetworkIdle(page)
  expect(loads).toEqual([])
  await simulateBackground(page, 9)
  await expect(locateOnTopScreen(page, '签到')).toBeVisible()
})

test('reloads the home page when the user returns to the app on the next day', async ({ page, service }) => {
  await page.goto('/')
  await expect(locateOnTopScreen(page, '食谱分类')).toBeVisible()
  await waitForNetworkIdle(page)
  const icon = { categoryItemId: 1, link: '/mall', title: '今天的栏目', image: '' }
  const category = [{ categoryId: 1, style: 2, item: [icon] }]
  await service.overrideResponse('/api/v2/index/get', { data: { isNewbie: 2, category } })
  await simulateBackground(page, 9)
  await expect(locateOnTopScreen(page, '今天的栏目')).toBeVisible()
})

test('shows in an open recipe editor what was changed on another device meanwhile', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/recipe/1001/edit')
  const servings = page.getByLabel('份量')
  await expect(servings).toHaveValue('1')
  await waitForNetworkIdle(page)
  await page.route('**/recipe/get?*', async (route) => {
    const { data, ...answer } = await (await route.fetch()).json()
    await route.fulfill({ json: { ...answer, data: { ...data, recipe: { ...data.recipe, quantity: 6 } } } })
  })
  await simulateBackground(page, 9)
  await expect(servings).toHaveValue('6')
})

test('reloads failed screens when the network is back, also those below the top screen', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  await waitForNetworkIdle(page)
  await page.route(API_URL_PATTERN, (route) => route.abort())
  await pushScreen(page, '/universityTeacher/12')
  await expect(locateOnTopScreen(page, '抱歉，页面无法访问')).toBeVisible()
  await pushScreen(page, '/live/lesson/8503/edit')
  await expect(locateOnTopScreen(page, '抱歉，页面无法访问')).toBeVisible()
  await page.unroute(API_URL_PATTERN)
  await page.context().setOffline(true)
  await expect(page.getByText('网络连接已断开')).toBeVisible()
  await page.context().setOffline(false)
  await expect(page.getByText('网络连接已恢复')).toBeVisible()
  await expect(page.getByText('抱歉，页面无法访问')).toHaveCount(0)
})

test('loads all tabs from the second host when the first one fails', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  await waitForNetworkIdle(page)
  await page.route('**/api/**', (route) => route.abort())
  for (const [tab, content] of [
    ['视频学堂', '新手成长专栏'],
    ['烘焙圈', '蛋糕圈'],
    ['我', '烘焙新手小满'],
  ]) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(locateOnTopScreen(page, content)).toBeVisible()
  }
})

test('shows an open group purchase and signs pictures correctly when the clock of the phone is wrong', async ({
  page,
}) => {
  await page.clock.setSystemTime(Date.now() - 48 * HOUR_MS)
  await page.goto('/groupbuy/16201')
  await expect(locateOnTopScreen(page, '立即拼团')).toBeVisible()
  const pictures = await page
    .locator('img[src*="sign="]')
    .evaluateAll((images: HTMLImageElement[]) => images.map(({ src }) => src))
  const expiries = pictures.map((address) => Number.parseInt(new URL(address).searchParams.get('t') ?? '', 16) * 1000)
  expect(Math.min(...expiries)).toBeGreaterThan(Date.now())
})
