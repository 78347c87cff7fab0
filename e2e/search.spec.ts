import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { tap, top } from './page'

test.beforeEach(({ service }) => service.logIn())

/** A search screen may lie above another one. */
const field = (page: Page) => page.getByPlaceholder('搜索食谱/食材').last()
const shows = (page: Page, text: string) => expect(top(page, text)).toBeInViewport()

async function search(page: Page, text: string) {
  await field(page).fill(text)
  await field(page).press('Enter')
}

test('a recipe is found by a popular keyword, and by the history from then on', async ({ page }) => {
  await page.goto('/')
  await page.getByText('搜索食谱/食材').click()
  await page.getByRole('button', { name: '巴斯克' }).click()
  await shows(page, '流心巴斯克')
  await page.goBack()
  await page.getByRole('button', { name: '巴斯克' }).first().click()
  await page.getByText('流心巴斯克', { exact: true }).click()
  await expect(page).toHaveURL(/recipe/)
  await page.goBack()
  await page.goBack()
  await page.getByLabel('清除历史记录').click()
  await expect(page.getByText('最近搜索')).toHaveCount(0)
})

test('results and the courses above them belong to the word that was searched, not to the one being typed', async ({
  page,
}) => {
  await page.goto('/search')
  await search(page, '戚风')
  await shows(page, '原味戚风')
  await shows(page, '从零开始做戚风：一次讲透打发与翻拌')
  await field(page).fill('曲奇')
  await page.getByText('做过最多').click()
  await shows(page, '原味戚风')
  await page.getByText('综合排序').click()
  await shows(page, '从零开始做戚风：一次讲透打发与翻拌')
  await page.getByRole('button', { name: '食谱' }).click()
  await page.getByRole('tab', { name: '食谱', exact: true }).click()
  await expect(page.getByText('从零开始做戚风：一次讲透打发与翻拌')).toHaveCount(0)
  await expect(page.getByText('原味戚风')).toHaveCount(0)
})

test('a live lesson among the results opens as such, and asks for its password', async ({ page }) => {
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
  test(`"${text}" is searched for as it was typed, also after a reload`, async ({ page }) => {
    await page.goto(`/search/detail/${encodeURIComponent('戚风')}`)
    await search(page, text)
    await shows(page, recipe)
    await page.reload()
    await shows(page, recipe)
    await expect(field(page)).toHaveValue(text)
  })
}

test('users are found while one types, but not for half a word of an input method', async ({ page, context }) => {
  await page.goto(`/search/user/${encodeURIComponent('老师')}`)
  await shows(page, '南瓜老师')
  const keyboard = await context.newCDPSession(page)
  await field(page).fill('')
  await keyboard.send('Input.imeSetComposition', { text: "xiao'mai", selectionStart: 8, selectionEnd: 8 })
  await page.waitForTimeout(2000)
  await shows(page, '南瓜老师')
  await keyboard.send('Input.insertText', { text: '小麦' })
  await shows(page, '小麦的厨房')
  await page.getByText('+ 关注').click()
  await shows(page, '已关注')
})
