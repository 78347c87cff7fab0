import { expect, test } from './app'
import { endWhileSending, logInByPhone, scrollTo } from './page'

/** A recipe with seven comments, to the first of which its author has replied. */
const COMMENTS = '/comment/1002'

test.beforeEach(({ service }) => service.logIn())

test('a user writes a comment and answers a reply', async ({ page }) => {
  await page.goto(COMMENTS)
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

test('a comment is sent once, as it was when it was sent, and is then in view', async ({ page, service }) => {
  await page.goto('/comment/1003')
  await scrollTo(page, '可以减两成，再少就影响口感了。')
  await page.getByText('发表评论').click()
  await service.trouble('/api/comment/writeComment', { delay: 1000 })
  const input = page.getByRole('textbox')
  await input.fill('烤了两盘')
  await page.getByText('确定').dblclick()
  await expect(input).not.toBeEditable()
  await expect(input).toBeHidden()
  await expect(page.getByText('烤了两盘')).toBeInViewport()
  await expect(page.getByText('烤了两盘')).toHaveCount(1)
})

test('a refused comment keeps its text, also after a step back, until its writer gives it up', async ({
  page,
  service,
}) => {
  await service.trouble('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.goto(COMMENTS)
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

test('a comment whose app ended before the answer is not offered again when it stands', async ({ page }) => {
  await page.goto(COMMENTS)
  const input = page.getByRole('textbox')
  await page.getByText('发表评论').click()
  await input.fill('烤了两盘')
  await endWhileSending(page, 'comment/writeComment', () => page.getByText('确定').click())
  await page.getByText('发表评论').click()
  await expect(page.getByText('“烤了两盘”已经发送成功')).toBeVisible()
  await expect(input).toHaveValue('')
})

test('who has to log in first finds the comment as it was', async ({ page, service }) => {
  await service.trouble('/api/comment/writeComment', { code: 10001, msg: '请先登录' })
  await page.goto(COMMENTS)
  await page.getByText('发表评论').click()
  const input = page.getByRole('textbox')
  await input.fill('烤了两盘')
  await page.getByText('确定').click()
  await page.waitForURL('/login')
  await logInByPhone(page, '13800000000')
  await expect(page).toHaveURL(COMMENTS)
  await expect(input).toHaveValue('烤了两盘')
})

test('comments that could not be loaded are loaded by another tap', async ({ page, service }) => {
  await service.trouble('/api/comment/getFloor', { code: 1, msg: '休息一下' })
  await page.goto(COMMENTS)
  const retry = page.getByText('刷新')
  await expect(retry).toBeVisible()
  await service.trouble('/api/comment/getFloor', {})
  await retry.click()
  await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
})
