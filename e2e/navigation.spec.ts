/*
 * Checks how the app ties its stack of screens to the browser history through tabs, direct links,
 * reloads, steps back and double taps, and also covers the fallback API host and the script size
 * of the first load. Where two steps back must follow closely, they run inside the page, so that
 * round trips to the test runner don't spread them out.
 */
import { expect, test } from './fixtures'
import { locateOnTopScreen, recordScriptSize, tap, waitForNetworkIdle } from './pageHelpers'

test('opens the main screens from the tab bar', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
  // Home comes last because the test starts there: this way each tap has to change the URL.
  for (const [name, address] of [
    ['视频学堂', '/live'],
    ['烘焙圈', '/show'],
    ['我', '/self/11?isHome=true'],
    ['首页', '/'],
  ]) {
    await page.getByRole('tab', { name }).click()
    await expect(page).toHaveURL(address)
  }
})

test('opens the screen in the URL, also after a reload, and goes back to the home page', async ({ page }) => {
  const comments = page.getByText('谢谢喜欢，等你交作业！')
  await page.goto('/comment/1002')
  await expect(comments).toBeVisible()
  await page.reload()
  await expect(comments).toBeVisible()
  // The test never visited the home page, so the app itself must have placed it below the linked
  // screen.
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(page.getByText('本周食单')).toBeVisible()
})

test('still opens a screen if the page is reloaded while its code is loading', async ({ page }) => {
  const code = /CommentPageController/
  // A handler that neither continues nor fulfils the request leaves it pending. Remove it before
  // the reload, or the code would hang again.
  await page.route(code, () => {})
  await page.goto('/comment/1002')
  await expect(page.getByText('本周食单')).toBeVisible()
  await page.unroute(code)
  await page.reload()
  await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
})

test('leaves the app when the user goes back twice on the first screen', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  // Run this in the page, because the second step back has to follow shortly after the first one.
  await page.evaluate(async () => {
    // The first step back only brings up the question, after which the app returns to its former
    // depth. The loop waits for both, since a second step taken earlier would start from the wrong
    // history entry.
    const { depth } = history.state
    const isAsked = () => document.body.textContent?.includes('再按一次返回键退出应用')
    history.back()
    while (!isAsked() || history.state.depth !== depth) await new Promise(requestAnimationFrame)
    history.back()
  })
  // A new Playwright page starts on this address, so it is the entry before the app.
  await expect(page).toHaveURL('about:blank')
})

test('closes an overlay and the screen below it when the user quickly goes back twice', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/mall')
  await tap(page, '曲奇裱花嘴 6 件套')
  await tap(page, '填写收货地址')
  await expect(page.getByPlaceholder('填写你的名字')).toBeVisible()
  await page.evaluate(() => {
    // Steps back again as soon as the first step is reported, before the app can finish closing
    // the overlay. `once` keeps the second step from triggering a third.
    addEventListener('popstate', () => history.back(), { once: true })
    history.back()
  })
  await expect(locateOnTopScreen(page, '兑换记录')).toBeVisible()
  await expect(page).toHaveURL('/mall')
})

test('opens only one screen on a double tap, and closes only one on a double tap on the back button', async ({
  page,
}) => {
  const tapTwice = async ({ x, y }: { x: number; y: number }) => {
    // Send the second tap 150 ms after the first one, even if the app is still handling the first one.
    const first = page.touchscreen.tap(x, y)
    await page.waitForTimeout(150)
    await Promise.all([first, page.touchscreen.tap(x, y)])
    // Gives a wrongly opened or closed second screen time to show up before the caller checks the
    // URL.
    await page.waitForTimeout(500)
  }
  await page.goto('/')
  await expect(page.getByText('草莓季限定')).toBeVisible()
  // The taps use fixed points, so they depend on the viewport size and the layout: this one must
  // hit the collection, the later one the back button.
  await tapTwice({ x: 150, y: 585 })
  await expect(page).toHaveURL(/collection/)
  // Wait for the page, because users can't tap its back button earlier.
  await expect(locateOnTopScreen(page, '草莓季限定')).toBeVisible()
  await waitForNetworkIdle(page)
  await tapTwice({ x: 25, y: 22 })
  await expect(page).toHaveURL('/')
  // The second tap may land on the home page that the closing screen uncovers, and must not open
  // anything there.
  await expect(page.getByText('上传食谱')).toBeHidden()
})

test('uses the second API host when the first one fails', async ({ page, service }) => {
  await service.overrideResponse('/api/', { status: 500 })
  await page.goto('/')
  await expect(page.getByText('草莓季限定')).toBeVisible()
})

test('shows a back button when a link leads nowhere', async ({ page }) => {
  await page.goto('/no/such/page')
  await page.getByLabel('返回').click()
  await expect(page.getByText('本周食单')).toBeVisible()
})

// If this fails, the home page probably imports something large. For example, react-native-reanimated adds 170 KB:
// lazy-load the components that use it.
test('loads less than 400 KB of scripts for the first screen', async ({ page }) => {
  test.skip(Boolean(process.env.METRO), 'The development server sends code as it is written.')
  // Attach the recorder before opening the page, because it misses earlier responses.
  const weigh = recordScriptSize(page)
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  expect(await weigh()).toBeLessThan(400_000)
})
