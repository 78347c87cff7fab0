import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { allAnswers, openAbove, requests, tap, top } from './page'

const HOUR = 3_600_000
const API = /\/api2?\//

/** Another app is in front for so many hours. */
async function lookElsewhere(page: Page, hours: number) {
  const turn = (state: string) =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await turn('hidden')
  await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + hours * HOUR)
  await turn('visible')
}

test('who left the app on the sign-in page signs the next day there', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/sevensign/getClientSign', { data: { isShow: false } })
  await page.goto('/signinWheel')
  await tap(page, '签到')
  await tap(page, '确定')
  await expect(top(page, '补签2天')).toBeVisible()
  await allAnswers(page)
  await page.route('**/sign/getClientSign?*', async (route) => {
    const { data, ...answer } = await (await route.fetch()).json()
    await route.fulfill({ json: { ...answer, data: { ...data, todaySign: false } } })
  })
  const loads = requests(page, 'getClientSign')
  await lookElsewhere(page, 0.001)
  await lookElsewhere(page, 9)
  await expect(top(page, '签到')).toBeVisible()
  expect(loads).toHaveLength(1)
})

test('who comes back to the home page on the next day reads what stands there by now', async ({ page, service }) => {
  await page.goto('/')
  await expect(top(page, '食谱分类')).toBeVisible()
  await allAnswers(page)
  const icon = { categoryItemId: 1, link: '/mall', title: '今天的栏目', image: '' }
  const category = [{ categoryId: 1, style: 2, item: [icon] }]
  await service.trouble('/api/v2/index/get', { data: { isNewbie: 2, category } })
  await lookElsewhere(page, 9)
  await expect(top(page, '今天的栏目')).toBeVisible()
})

test('what has failed comes once the network is back, on the page in front and on those below it', async ({
  page,
  service,
}) => {
  await service.logIn()
  await page.goto('/')
  await allAnswers(page)
  await page.route(API, (route) => route.abort())
  await openAbove(page, '/universityTeacher/12')
  await expect(top(page, '抱歉，页面无法访问')).toBeVisible()
  await openAbove(page, '/live/lesson/8503/edit')
  await expect(top(page, '抱歉，页面无法访问')).toBeVisible()
  await page.unroute(API)
  await page.context().setOffline(true)
  await expect(page.getByText('网络连接已断开')).toBeVisible()
  await page.context().setOffline(false)
  await expect(page.getByText('网络连接已恢复')).toBeVisible()
  await expect(page.getByText('抱歉，页面无法访问')).toHaveCount(0)
})

test('when the first host dies, the second one serves all tabs', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  await allAnswers(page)
  await page.route('**/api/**', (route) => route.abort())
  for (const [tab, content] of [
    ['视频学堂', '新手成长专栏'],
    ['烘焙圈', '蛋糕圈'],
    ['我', '烘焙新手小满'],
  ]) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(top(page, content)).toBeVisible()
  }
})

test('a phone whose clock is wrong shows an open group, and its pictures are signed for now', async ({ page }) => {
  await page.clock.setSystemTime(Date.now() - 48 * HOUR)
  await page.goto('/groupbuy/16201')
  await expect(top(page, '立即拼团')).toBeVisible()
  const pictures = await page
    .locator('img[src*="sign="]')
    .evaluateAll((images: HTMLImageElement[]) => images.map(({ src }) => src))
  const expiries = pictures.map((address) => Number.parseInt(new URL(address).searchParams.get('t') ?? '', 16) * 1000)
  expect(Math.min(...expiries)).toBeGreaterThan(Date.now())
})
