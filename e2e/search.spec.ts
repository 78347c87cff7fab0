import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { locateOnTopScreen, tap } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

/** Returns the search field on the top screen. There may be another search screen below it. */
const field = (page: Page) => page.getByPlaceholder('搜索食谱/食材').last()
const expectOnTopScreen = (page: Page, text: string) => expect(locateOnTopScreen(page, text)).toBeInViewport()

async function search(page: Page, text: string) {
  await field(page).fill(text)
  await field(page).press('Enter')
}

test('finds recipes by a popular keyword, and adds the keyword to the search history', async ({ page }) => {
  await page.goto('/')
  await page.getByText('搜索食谱/食材').click()
  await page.getByRole('button', { name: '巴斯克' }).click()
  await expectOnTopScreen(page, '流心巴斯克')
  await page.goBack()
  await page.getByRole('button', { name: '巴斯克' }).first().click()
  await page.getByText('流心巴斯克', { exact: true }).click()
  await expect(page).toHaveURL(/recipe/)
  await page.goBack()
  await page.goBack()
  await page.getByLabel('清除历史记录').click()
  await expect(page.getByText('最近搜索')).toHaveCount(0)
})

test('shows results and courses for the submitted keyword, not for the one that is being typed', async ({ page }) => {
  await page.goto('/search')
  await search(page, '戚风')
  await expectOnTopScreen(page, '原味戚风')
  await expectOnTopScreen(page, '从零开始做戚风：一次讲透打发与翻拌')
  await field(page).fill('曲奇')
  await page.getByText('做过最多').click()
  await expectOnTopScreen(page, '原味戚风')
  await page.getByText('综合排序').click()
  await expectOnTopScreen(page, '从零开始做戚风：一次讲透打发与翻拌')
  await page.getByRole('button', { name: '食谱' }).click()
  await page.getByRole('tab', { name: '食谱', exact: true }).click()
  await expect(page.getByText('从零开始做戚风：一次讲透打发与翻拌')).toHaveCount(0)
  await expect(page.getByText('原味戚风')).toHaveCount(0)
})

test('opens a live lesson from the search results, and asks for its password', async ({ page }) => {
  await page.goto('/search')
  await search(page, '巴斯克')
  await tap(page, '巴斯克直播答疑')
  await expect(page).toHaveURL('/live/lesson/8509')
  await page.getByRole('button', { name: '报名进入' }).click()
  await page.getByPlaceholder('请输入密码').fill('basque')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL('/live/room/8509')
})

for (const [text, recipe] of [
  ['100%', '100%成功的经典黄油可颂'],
  ['抹茶/红豆', '抹茶红豆卷'],
]) {
  test(`searches for "${text}" exactly as it was typed, also after a reload`, async ({ page }) => {
    await page.goto(`/search/detail/${encodeURIComponent('戚风')}`)
    await search(page, text)
    await expectOnTopScreen(page, recipe)
    await page.reload()
    await expectOnTopScreen(page, recipe)
    await expect(field(page)).toHaveValue(text)
  })
}

test('searches for users while the user types, but not during input method composition', async ({ page, context }) => {
  await page.goto(`/search/user/${encodeURIComponent('老师')}`)
  await expectOnTopScreen(page, '南瓜老师')
  const keyboard = await context.newCDPSession(page)
  await field(page).fill('')
  await keyboard.send('Input.imeSetComposition', { text: "xiao'mai", selectionStart: 8, selectionEnd: 8 })
  await page.waitForTimeout(2000)
  await expectOnTopScreen(page, '南瓜老师')
  await keyboard.send('Input.insertText', { text: '小麦' })
  await expectOnTopScreen(page, '小麦的厨房')
  await page.getByText('+ 关注').click()
  await expectOnTopScreen(page, '已关注')
})
