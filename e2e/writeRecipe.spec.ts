import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import {
  choosePictures,
  dropNextResponse,
  limitToTopScreen,
  locateOnTopScreen,
  logInByPhone,
  pushScreen,
  reloadDuringRequest,
  scrollTo,
  tap,
  waitForNetworkIdle,
} from './pageHelpers'

/** Id of the author of recipe 1001. */
const AUTHOR_CLIENT_ID = 12

test.beforeEach(({ service }) => service.logIn())

/** Fills in a field that opens in full screen. */
async function fillInField(page: Page, field: string, text: string) {
  await page.getByText(field, { exact: true }).first().click()
  await page.getByRole('textbox').last().fill(text)
  await page.getByText('确定').click()
  await expect(page.getByText('确定')).toBeHidden()
}

const pictures = (page: Page) => page.getByLabel('更换图片')

test('publishes a complete recipe after failed saves, an interrupted upload and a lost response', async ({
  page,
  service,
}) => {
  let saves = 0
  await page.route('**/recipe/mod?*', (route) =>
    ++saves % 2 ? route.continue() : route.fulfill({ json: { code: 1, msg: '休息一下' } }),
  )

  await page.goto('/recipe/firstEdit')
  await choosePictures(page, 1, () => page.getByText('+食谱封面').click())
  await page.getByText('确定').nth(1).click()
  await page.getByPlaceholder('添加食谱名称').fill('奶奶的曲奇')
  await page.getByText('选择准确的分类可得到更多推荐').click()
  for (const name of ['点心', '饼干', '曲奇']) await page.getByRole('button', { name, exact: true }).click()
  await page.getByText('确定').click()

  await fillInField(page, '输入关于这道美食的故事', '小时候的味道')
  await page.getByText('＋添加食材').click()
  await page.getByRole('button', { name: '黄油', exact: true }).click()
  await expect(page.getByPlaceholder('用量：如1g')).toBeFocused()
  await page.keyboard.type('120')
  await tap(page, '增加一步')
  await page.getByPlaceholder('食材：如牛肉干').last().fill('蔓越莓')
  await page.getByPlaceholder('用量：如1g').last().fill('一把')
  await page.getByText('保存', { exact: true }).click()
  await choosePictures(page, 2, () => page.getByText('批量上传').click())
  await expect(pictures(page)).toHaveCount(3)
  await fillInField(page, '添加步骤说明', '黄油打发')
  await page.getByText('增加一步').click()
  // Keep the delay short: if saving takes more than five seconds, the app asks before it closes the form.
  await service.overrideResponse('/api/file/uploadImage', { delay: 1500 })
  await choosePictures(page, 1, () => page.getByText('+步骤图').click())
  await expect(page.getByText('1张图片', { exact: false })).toBeVisible()
  const draft = page.url()
  await page.getByText('取消').click()
  await page.waitForURL('/')

  await page.goto(draft)
  await expect(pictures(page)).toHaveCount(4)
  await dropNextResponse(page, 'recipe/publish')
  await page.getByText('发布食谱').click()
  await expect(page.getByText('当前网络存在异常')).toBeVisible()
  await page.getByText('发布食谱').click()
  await page.getByText('关闭').click()
  await page.waitForURL(draft.replace('/edit', ''))
  for (const text of ['奶奶的曲奇', '小时候的味道', '120g', '一把'])
    await expect(limitToTopScreen(page.getByText(text)).first()).toBeVisible()
  await scrollTo(page, '黄油打发')
  expect(saves).toBeGreaterThan(5)
})

test('warns about changes that the server rejects, lets the user leave, and offers to restore them later', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/api/recipe/mod', { code: 1, msg: '休息一下' })
  await page.goto('/recipe/1001/edit')
  await fillInField(page, '原味戚风', '外婆的戚风')
  const question = locateOnTopScreen(page, '最新修改还未保存')
  await service.overrideResponse('/api/recipe/publish', { code: 1, msg: '请先添加步骤' })
  await page.getByText('发布食谱').click()
  await page.getByText('仍要发布').click()
  await expect(page.getByText('请先添加步骤')).toBeVisible()
  await page.goBack()
  await page.getByText('仍要离开').waitFor()
  await page.keyboard.press('Escape')
  await expect(page).toHaveURL('/recipe/1001/edit')
  await page.getByText('存草稿').click()
  await expect(question).toBeVisible()
  await page.getByText('仍要离开').click()
  await page.waitForURL('/')
  await pushScreen(page, '/recipe/1001/edit')
  await tap(page, '继续')
  await expect(page.getByRole('button', { name: '外婆的戚风' })).toBeVisible()
})

test('deletes a new recipe if its author leaves after a failed save', async ({ page, service }) => {
  const countDrafts = async () => {
    const answer = page.waitForResponse('**/v2/client/getDraft*')
    await pushScreen(page, '/draft')
    const { data } = await (await answer).json()
    await page.goBack()
    return data.length
  }
  await page.goto('/')
  const former = await countDrafts()
  await service.overrideResponse('/api/recipe/mod', { code: 1, msg: '休息一下' })
  await pushScreen(page, '/recipe/firstEdit')
  await page.getByPlaceholder('添加食谱名称').fill('奶奶的曲奇')
  await choosePictures(page, 1, () => page.getByText('+食谱封面').click())
  await page.getByText('确定').nth(1).click()
  await expect(page.getByText('确定')).toHaveCount(1)
  await page.getByText('确定').click()
  await expect(page.getByText('休息一下')).toBeVisible()
  const deletion = page.waitForResponse('**/recipe/del*')
  await page.goBack()
  await deletion
  expect(await countDrafts()).toBe(former)
})

test('offers to restore changes that were not saved when the app was killed', async ({ page, service }) => {
  await service.logIn(AUTHOR_CLIENT_ID)
  const begin = async () => {
    await service.overrideResponse('/api/recipe/mod', { code: 1, msg: '休息一下' })
    await tap(page, '增加一步')
    await fillInField(page, '添加步骤说明', '倒扣放凉')
    await page.getByRole('button', { name: '原味戚风' }).click()
    await page.getByRole('textbox').last().fill('外婆的')
    await waitForNetworkIdle(page)
    await page.reload()
    await service.overrideResponse('/api/recipe/mod', {})
    await expect(page.getByText(/上次的修改还没有保存，要继续吗？/)).toBeVisible()
  }
  await page.goto('/recipe/1001/edit')
  await begin()
  await tap(page, '放弃')
  await expect(page.getByRole('button', { name: '原味戚风' })).toBeVisible()
  await expect(page.getByText('倒扣放凉')).toHaveCount(0)

  await begin()
  const save = page.waitForResponse('**/recipe/mod?*')
  await tap(page, '继续')
  const seeAll = async () => {
    await expect(page.getByText('倒扣放凉')).toBeVisible()
    await page.getByRole('button', { name: '原味戚风' }).click()
    await expect(page.getByRole('textbox').last()).toHaveValue('外婆的')
  }
  await seeAll()
  await save
  await page.reload()
  await seeAll()
})

test('saves a correction that was made right before the app was killed', async ({ page, service }) => {
  await service.logIn(AUTHOR_CLIENT_ID)
  await page.goto('/recipe/1001/edit')
  const servings = page.getByLabel('份量')
  await expect(servings).toHaveValue('1')
  await reloadDuringRequest(page, 'recipe/mod', async () => {
    await servings.fill('10')
    await servings.fill('1')
    await page.waitForFunction(() => localStorage.getItem('pqo_drafts')?.includes('"quantity":1,'))
  })
  const save = page.waitForResponse('**/recipe/mod?*')
  await tap(page, '继续')
  await save
  await waitForNetworkIdle(page)
  await page.reload()
  await expect(servings).toHaveValue('1')
})

test('keeps the text that is being typed when saving requires a login', async ({ page, service }) => {
  await page.goto('/recipe/1001/edit')
  await service.overrideResponse('/api/recipe/mod', { code: 10001, msg: '请先登录', delay: 4000 })
  await page.getByLabel('份量').fill('3')
  await page.getByRole('button', { name: '原味戚风' }).click()
  await page.getByRole('textbox').last().fill('外婆的戚风')
  await expect(page.getByText('使用微信登录')).toBeVisible()
  await service.reset()
  await logInByPhone(page, '13800000000')
  await expect(page.getByRole('textbox').last()).toHaveValue('外婆的戚风')
})

test('keeps the changes if the user cancels the login, and restores them after the next one', async ({ page }) => {
  await page.goto('/recipe/1001/edit')
  await page.getByLabel('份量').waitFor()
  await page.context().clearCookies()
  await page.getByLabel('份量').fill('3')
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page).toHaveURL('/')
  await page.goto('/recipe/1001/edit')
  // After the login, the app may first offer to link the account to WeChat.
  await page.addLocatorHandler(page.getByLabel('关闭'), (closeButton) => closeButton.click())
  await logInByPhone(page, '13800000000')
  await tap(page, '继续')
  await expect(page.getByLabel('份量')).toHaveValue('3')
})

test('saves changes that were made offline or while the server was slow', async ({ page, service }) => {
  await service.logIn(AUTHOR_CLIENT_ID)
  await page.goto('/recipe/1001/edit')
  await tap(page, '增加一步')
  const former = await pictures(page).count()
  await pushScreen(page, '/recipe/1002')
  await waitForNetworkIdle(page)
  await page.context().setOffline(true)
  await limitToTopScreen(page.getByLabel('返回')).click()
  await fillInField(page, '添加步骤说明', '倒扣放凉')
  await service.overrideResponse('/api/recipe/get', { delay: 2000 })
  await service.overrideResponse('/api/file/uploadImage', { delay: 4000 })
  await page.context().setOffline(false)
  await choosePictures(page, 1, () => page.getByText('+步骤图').click())
  await waitForNetworkIdle(page)
  await expect(page.getByText('倒扣放凉')).toBeVisible()
  await page.reload()
  await expect(page.getByText('倒扣放凉')).toBeVisible()
  await expect(pictures(page)).toHaveCount(former + 1)
})
