import { expect, test } from './app'
import { choosePictures, inFront, openAbove, scrollTo, top } from './page'

test.beforeEach(({ service }) => service.logIn())

for (const [address, name] of [
  ['/bakingCircle/31', '蛋糕圈'],
  ['/tribe/1', '吐司部落'],
]) {
  test(`${name} is followed until the user ends it and the service agrees`, async ({ page, service }) => {
    await page.goto(address)
    // The authors below have such buttons, too.
    const bar = inFront(page.getByText(name)).locator('..')
    const follow = bar.getByRole('button', { name: /关注/ })
    await follow.click()
    await expect(follow).toHaveText('已关注')
    // Sooner, a tap would be the second half of the last one.
    await page.waitForTimeout(300)
    await service.trouble('/api/client/unFollowCommunity', { code: 1, msg: '休息一下' })
    await follow.click()
    await expect(page.getByText('休息一下')).toBeVisible()
    await expect(follow).toHaveText('已关注')
    await service.trouble('/api/client/unFollowCommunity', {})
    await page.waitForTimeout(300)
    await follow.click()
    await expect(follow).toHaveText('+关注')
  })
}

test('a dish posted from a tribe is its newest', async ({ page }) => {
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

test('the first comment on a card leads to the comments of its post', async ({ page, service }) => {
  await page.goto('/tribe/2')
  await scrollTo(page, '评论')
  await page.getByText('评论').first().click()
  const input = page.getByPlaceholder('请输入评论')
  await input.fill('看着就想吃')
  await service.trouble('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.getByText('确定').click()
  await expect(page.getByText('评论太快了')).toBeVisible()
  await expect(input).toHaveValue('看着就想吃')

  await service.trouble('/api/comment/writeComment', {})
  await page.getByText('确定').click()
  await page.waitForURL(/\/dish\/\d+\?location=bottom$/)
  await expect(page.getByText('1 条评论')).toBeVisible()
  await expect(page.getByText('看着就想吃')).toBeVisible()
})

test('the posts of a tribe are where the user left them, and those of another tab begin below the tabs', async ({
  page,
}) => {
  await page.goto('/tribe/1')
  await scrollTo(page, '玛格丽特披萨')
  for (const screen of ['/recipe/1001', '/recipe/1002', '/recipe/1003']) {
    await openAbove(page, screen)
    await expect(top(page, '食材用料')).toBeVisible()
  }
  await expect(page.getByText('玛格丽特披萨')).toHaveCount(0)
  for (const screen of ['/recipe/1002', '/recipe/1001', '/tribe/1']) {
    await page.goBack()
    await page.waitForURL(screen)
  }
  await expect(page.getByText('玛格丽特披萨').first()).toBeInViewport()

  await page.getByRole('tab', { name: '最热' }).click()
  await expect(page.getByText('换了个模具，时间多加了 5 分钟。').first()).toBeInViewport()
})
