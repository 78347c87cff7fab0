import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { limitToTopScreen, locateOnTopScreen, pushScreen, scrollTo, waitForNetworkIdle } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

const likes = (page: Page) => page.getByLabel('点赞').last()

const serverBehaviors = {
  accepts: { trouble: {}, isLiked: true },
  'does not accept': { trouble: { code: 1, msg: '休息一下' }, isLiked: false },
  'accepts late': { trouble: { delay: 1500 }, isLiked: true },
}

for (const [behaviour, { trouble, isLiked }] of Object.entries(serverBehaviors)) {
  test(`keeps the amounts for the chosen servings after a like that the server ${behaviour}`, async ({
    page,
    service,
  }) => {
    await page.goto('/')
    // This recipe is on the third page of the feed.
    await scrollTo(page, '抹茶戚风')
    await page.getByText('抹茶戚风').click()
    const amounts = (text: string) => expect(page.getByText(text, { exact: true })).toBeVisible()
    await amounts('6g')
    const before = Number(await likes(page).textContent())

    for (const path of ['/api/recipe/like', ...('delay' in trouble ? ['/api/recipe/get'] : [])]) {
      await service.overrideResponse(path, trouble)
    }
    await page.getByLabel('份量', { exact: true }).fill('12')
    await page.getByLabel('份量', { exact: true }).blur()
    await likes(page).click()
    if ('msg' in trouble) await expect(page.getByText(trouble.msg)).toBeVisible()
    await amounts('72g')
    await expect(page.getByLabel('份量', { exact: true })).toHaveValue('12')
    await expect(likes(page)).toHaveText(String(before + Number(isLiked)))
  })
}

test('lets the user retry when a recipe fails to load', async ({ page, service }) => {
  await service.overrideResponse('/api/recipe/get', { code: 1, msg: '烤箱太忙了' })
  await page.goto('/recipe/1001')
  await expect(page.getByText('烤箱太忙了')).toBeVisible()
  // The app loads the recipe again by itself when the server has confirmed the login.
  await waitForNetworkIdle(page)
  await service.overrideResponse('/api/recipe/get', {})
  await page.getByText('刷新').click()
  await expect(page.getByText('食材用料')).toBeVisible()
  await scrollTo(page, '作者食谱')
})

test('keeps the chosen servings on return to a recipe, even if it failed to load at first', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/api/recipe/get', { code: 1, msg: '烤箱太忙了' })
  await page.goto('/recipe/1001')
  await expect(page.getByText('烤箱太忙了')).toBeVisible()
  await page.context().setOffline(true)
  await expect(page.getByText('网络连接已断开')).toBeVisible()
  // The first request after the reconnection still fails.
  await Promise.all([page.waitForResponse('**/recipe/get*'), page.context().setOffline(false)])
  await service.overrideResponse('/api/recipe/get', {})
  await scrollTo(page, '作者食谱')
  await page.getByLabel('份量', { exact: true }).scrollIntoViewIfNeeded()
  const servings = limitToTopScreen(page.getByLabel('份量', { exact: true }))
  await servings.fill('3')
  await expect(locateOnTopScreen(page, '150g')).toBeVisible()

  // Open the same recipe again above the first one, as users can by following links.
  await pushScreen(page, '/recipe/1002')
  await pushScreen(page, '/recipe/1001')
  await expect(servings).toHaveValue('3')
  for (const _ of [1002, 1001]) {
    await waitForNetworkIdle(page)
    await page.goBack()
  }
  await waitForNetworkIdle(page)
  await expect(servings).toHaveValue('3')
  await expect(locateOnTopScreen(page, '150g')).toBeVisible()
})

test('adds a recipe to a new recipe list, and preselects this list for the next recipe', async ({ page, service }) => {
  await service.logIn(13)
  await page.goto('/recipe/1003')
  await service.overrideResponse('/api/collection/getMenu', { status: 500 })
  await page.getByText('收藏', { exact: true }).click()
  await expect(page.getByText('加载失败，点击重试')).toBeVisible()
  await service.overrideResponse('/api/collection/getMenu', {})
  await page.getByText('+新建食单').click()
  await page.getByPlaceholder('食单名称').fill('周末点心')
  await page.getByText('保存').click()
  await expect(page.getByText('创建成功')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page.getByText('已收藏')).toBeVisible()
  await expect(page.getByText('选择食单')).toBeHidden()

  await page.goto('/recipe/1004')
  await page.getByText('收藏', { exact: true }).click()
  await expect(page.getByText('1个食谱')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page.getByText('已收藏')).toBeVisible()
})

test('keeps a recipe in its list when the server rejects the removal', async ({ page, service }) => {
  await service.overrideResponse('/api/collection/delMenuComponent', { code: 1, msg: '休息一下' })
  await page.goto('/recipe/1004')
  await page.getByText('已收藏').click()
  await page.getByText('想做的蛋糕').click()
  await page.getByText('完成').click()
  await expect(page.getByText('休息一下')).toBeVisible()
  await expect(page.getByText('已收藏')).toBeVisible()
  await service.overrideResponse('/api/collection/delMenuComponent', {})
  await page.getByText('完成').click()
  await expect(page.getByText('收藏', { exact: true })).toBeVisible()
})
