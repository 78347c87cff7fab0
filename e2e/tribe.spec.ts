import { expect, test } from './fixtures'
import { choosePictures, limitToTopScreen, locateOnTopScreen, pushScreen, scrollTo } from './pageHelpers'

test.beforeEach(({ service }) => service.logIn())

for (const [address, name] of [
  ['/bakingCircle/31', '蛋糕圈'],
  ['/tribe/1', '吐司部落'],
]) {
  test(`follows and unfollows ${name}, and keeps following if the server rejects the change`, async ({
    page,
    service,
  }) => {
    await page.goto(address)
    // Look only next to the name: the authors in the list below have follow buttons, too.
    const bar = limitToTopScreen(page.getByText(name)).locator('..')
    const follow = bar.getByRole('button', { name: /关注/ })
    const answer = page.waitForResponse('**/client/followCommunity?*')
    await follow.click()
    await expect(follow).toHaveText('已关注')
    await answer
    // Wait before the next tap: the app would ignore it as the second tap of a double tap.
    await page.waitForTimeout(300)
    await service.overrideResponse('/api/client/unFollowCommunity', { code: 1, msg: '休息一下' })
    await follow.click()
    await expect(page.getByText('休息一下')).toBeVisible()
    await expect(follow).toHaveText('已关注')
    await service.overrideResponse('/api/client/unFollowCommunity', {})
    await page.waitForTimeout(300)
    await follow.click()
    await expect(follow).toHaveText('+关注')
  })
}

test('shows a dish that was posted from a tribe first in its list', async ({ page }) => {
  page.on('filechooser', () => {})
  await page.goto('/tribe/2')
  await page.getByRole('button', { name: '上传作品' }).click()
  await page.getByPlaceholder('说点关于美食的点滴…').fill('第一次裱花')
  await choosePictures(page, 1, () => page.getByLabel('添加图片').click())
  await expect(page.getByLabel('删除图片')).toBeVisible()
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByText('关闭').click()
  await page.waitForURL(/\/dish\/\d+$/)
  await page.goBack()
  await expect(page.getByText('第一次裱花')).toBeInViewport()
})

test('keeps a rejected comment on the card of a post, and opens the comments of the post once it is sent', async ({
  page,
  service,
}) => {
  await page.goto('/tribe/2')
  await scrollTo(page, '评论')
  await page.getByText('评论').first().click()
  const input = page.getByPlaceholder('请输入评论')
  await input.fill('看着就想吃')
  await service.overrideResponse('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.getByText('确定').click()
  await expect(page.getByText('评论太快了')).toBeVisible()
  await expect(input).toHaveValue('看着就想吃')

  await service.overrideResponse('/api/comment/writeComment', {})
  await page.getByText('确定').click()
  await page.waitForURL(/\/dish\/\d+\?location=bottom$/)
  await expect(page.getByText('1 条评论')).toBeVisible()
  await expect(page.getByText('看着就想吃')).toBeVisible()
})

test('restores the scroll position in a tribe, and starts another tab at its first post', async ({ page }) => {
  await page.goto('/tribe/1')
  await scrollTo(page, '玛格丽特披萨')
  for (const screen of ['/recipe/1001', '/recipe/1002', '/recipe/1003']) {
    await pushScreen(page, screen)
    await expect(locateOnTopScreen(page, '食材用料')).toBeVisible()
  }
  await expect(page.getByText('玛格丽特披萨')).toHaveCount(0)
  for (const screen of ['/recipe/1002', '/recipe/1001', '/tribe/1']) {
    await page.goBack()
    await page.waitForURL(screen)
  }
  await expect(page.getByText('玛格丽特披萨').first()).toBeInViewport()

  await page.getByRole('tab', { name: '最热' }).click()
  await expect(page.getByText('同事以为是买的，哈哈。').first()).toBeInViewport()
})
