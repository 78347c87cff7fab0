import { expect, test } from './fixtures'
import { logInByPhone, reloadDuringRequest, scrollTo, tap, waitForNetworkIdle } from './pageHelpers'

/** Path of the page with the comments on a recipe. The author of the recipe has replied to the first comment. */
const COMMENTS_PATH = '/comment/1002'

test.beforeEach(({ service }) => service.logIn())

test('posts a comment, and a reply to a reply', async ({ page }) => {
  await page.goto(COMMENTS_PATH)
  await page.getByText('发表评论').click()
  await page.getByPlaceholder('请输入评论').fill('烤了两盘')
  await page.getByText('确定').click()
  await expect(page.getByPlaceholder('请输入评论')).toBeHidden()
  await expect(page.getByText('烤了两盘')).toBeVisible()

  await page.getByText('谢谢喜欢，等你交作业！').click()
  await page.getByPlaceholder('@云朵戚风,请输入评论').fill('明天就交')
  await page.getByText('确定').click()
  await expect(page.getByText('烘焙新手小满回复云朵戚风：明天就交')).toBeVisible()
})

test('posts a comment once on a double tap, locks its text meanwhile, and scrolls to it', async ({ page, service }) => {
  await page.goto('/comment/1003')
  await scrollTo(page, '可以减两成，再少就影响口感了。')
  await page.getByText('发表评论').click()
  await service.overrideResponse('/api/comment/writeComment', { delay: 1000 })
  const input = page.getByRole('textbox')
  await input.fill('烤了两盘')
  await page.getByText('确定').dblclick()
  await expect(input).not.toBeEditable()
  await expect(input).toBeHidden()
  await expect(page.getByText('烤了两盘')).toBeInViewport()
  await expect(page.getByText('烤了两盘')).toHaveCount(1)
})

test('keeps the text of a rejected comment until the user discards it', async ({ page, service }) => {
  await service.overrideResponse('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.goto(COMMENTS_PATH)
  await page.getByText('发表评论').click()
  const input = page.getByRole('textbox')
  await input.fill('烤了两盘')
  await page.getByText('确定').click()
  await expect(page.getByText('评论太快了')).toBeVisible()
  await expect(input).toHaveValue('烤了两盘')

  await page.goBack()
  await expect(input).toBeHidden()
  await page.getByText('发表评论').click()
  await expect(input).toHaveValue('烤了两盘')
  await expect(input).toBeFocused()
  await page.keyboard.type('，很香')
  await expect(input).toHaveValue('烤了两盘，很香')
  await page.getByText('取消').click()
  await page.getByText('发表评论').click()
  await expect(input).toHaveValue('')
})

test('asks before it repeats a comment that was posted right before the app was killed', async ({ page }) => {
  await page.goto(COMMENTS_PATH)
  const input = page.getByRole('textbox')
  await page.getByText('发表评论').click()
  await input.fill('烤了两盘')
  await reloadDuringRequest(page, 'comment/writeComment', () => page.getByText('确定').click())
  await page.getByText('发表评论').click()
  await expect(input).toHaveValue('烤了两盘')
  // The tip that the connection is back is above the sheet with the text, which has to close anyway.
  await page.context().setOffline(true)
  await page.context().setOffline(false)
  await expect(page.getByText('网络连接已恢复')).toBeVisible()
  await page.getByText('确定').click()
  await tap(page, '去看看')
  await expect(input).toHaveCount(0)
  await expect(page.getByText('烤了两盘')).toHaveCount(1)
})

test('keeps the text of a comment while the user logs in', async ({ page, service }) => {
  await service.overrideResponse('/api/comment/writeComment', { code: 10001, msg: '请先登录' })
  await page.goto(COMMENTS_PATH)
  await page.getByText('发表评论').click()
  const input = page.getByRole('textbox')
  await input.fill('烤了两盘')
  await page.getByText('确定').click()
  await page.waitForURL('/login')
  await logInByPhone(page, '13800000000')
  await expect(page).toHaveURL(COMMENTS_PATH)
  await expect(input).toHaveValue('烤了两盘')
})

test('lets the user retry when the comments fail to load', async ({ page, service }) => {
  await service.overrideResponse('/api/comment/getFloor', { code: 1, msg: '休息一下' })
  await page.goto(COMMENTS_PATH)
  const retry = page.getByText('刷新')
  await expect(retry).toBeVisible()
  // When the server has confirmed the session, the app itself loads the comments again.
  await waitForNetworkIdle(page)
  await service.overrideResponse('/api/comment/getFloor', {})
  await retry.click()
  await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
})
