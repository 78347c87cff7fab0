import { expect, test } from './app'
import { allAnswers, tap, top, weighScripts } from './page'

test('the tab bar leads through the main screens', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/')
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

test('an address opens its screen, also after a reload, and back leads to the home page', async ({ page }) => {
  const comments = page.getByText('谢谢喜欢，等你交作业！')
  await page.goto('/comment/1002')
  await expect(comments).toBeVisible()
  await page.reload()
  await expect(comments).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/')
  await expect(page.getByText('本周食单')).toBeVisible()
})

test('a reload while the screen is still on its way finds it again', async ({ page }) => {
  const code = /CommentPageController/
  await page.route(code, () => {})
  await page.goto('/comment/1002')
  await expect(page.getByText('本周食单')).toBeVisible()
  await page.unroute(code)
  await page.reload()
  await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
})

test('two steps back from the first screen leave the app', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  // Within the page, since the second step counts only soon after the first.
  await page.evaluate(async () => {
    const { depth } = history.state
    const isAsked = () => document.body.textContent?.includes('再按一次返回键退出应用')
    history.back()
    while (!isAsked() || history.state.depth !== depth) await new Promise(requestAnimationFrame)
    history.back()
  })
  await expect(page).toHaveURL('about:blank')
})

test('two quick steps back leave what lies over the screen, and the screen', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/mall')
  await tap(page, '曲奇裱花嘴 6 件套')
  await tap(page, '填写收货地址')
  await expect(page.getByPlaceholder('填写你的名字')).toBeVisible()
  await page.evaluate(() => {
    addEventListener('popstate', () => history.back(), { once: true })
    history.back()
  })
  await expect(top(page, '兑换记录')).toBeVisible()
  await expect(page).toHaveURL('/mall')
})

test('a double tap opens one screen, and on its back button leaves one', async ({ page }) => {
  const tapTwice = async ({ x, y }: { x: number; y: number }) => {
    // However long the app takes for the first tap, the finger comes back after this time.
    const first = page.touchscreen.tap(x, y)
    await page.waitForTimeout(150)
    await Promise.all([first, page.touchscreen.tap(x, y)])
    await page.waitForTimeout(500)
  }
  await page.goto('/')
  await expect(page.getByText('草莓季限定')).toBeVisible()
  await tapTwice({ x: 150, y: 585 })
  await expect(page).toHaveURL(/collection/)
  // Nobody taps the arrow before the page is there.
  await expect(top(page, '草莓季限定')).toBeVisible()
  await allAnswers(page)
  await tapTwice({ x: 25, y: 22 })
  await expect(page).toHaveURL('/')
  await expect(page.getByText('上传食谱')).toBeHidden()
})

test('the second API host serves when the first one fails', async ({ page, service }) => {
  await service.trouble('/api/', { status: 500 })
  await page.goto('/')
  await expect(page.getByText('草莓季限定')).toBeVisible()
})

test('a link that leads nowhere has a way back', async ({ page }) => {
  await page.goto('/no/such/page')
  await page.getByLabel('返回').click()
  await expect(page.getByText('本周食单')).toBeVisible()
})

// All that the home page imports counts. react-native-reanimated alone adds 170 KB: load it with what needs it.
test('the first screen needs less than 400 KB of script', async ({ page }) => {
  test.skip(Boolean(process.env.METRO), 'The development server sends code as it is written.')
  const weigh = weighScripts(page)
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  expect(await weigh()).toBeLessThan(400_000)
})
