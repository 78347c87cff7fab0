import { expect, test } from './fixtures'
import { locateOnTopScreen, tapNotification } from './pageHelpers'

test('shares a recipe to WeChat once on a double tap, and closes the share panel on a step back', async ({
  page,
  service,
}) => {
  const counted: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/content/share?')) counted.push(request.postData() ?? '')
  })
  await service.logIn()
  await page.goto('/recipe/1001')
  const panel = page.getByText('分享至')
  await page.getByLabel('分享').click()
  await expect(panel).toBeVisible()
  await page.goBack()
  await expect(panel).toBeHidden()
  await expect(page).toHaveURL('/recipe/1001')

  await page.getByLabel('分享').click()
  await page.getByText('微信', { exact: true }).dblclick()
  await page.getByText('分享「原味戚风').waitFor()
  await page.getByText('发送').click()
  await expect(page.getByText('发送')).toHaveCount(0)
  await expect(panel).toBeHidden()
  expect(counted).toEqual([expect.stringContaining('contentId=1001')])
})

test('copies a web link for a page that was opened by a notification', async ({ page, service, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await service.logIn()
  await page.goto('/')
  await expect(locateOnTopScreen(page, '食谱分类')).toBeVisible()
  await tapNotification(page, 'pqo://app/dish/3001?location=bottom')
  await page.getByLabel('分享').click()
  await page.getByText('复制链接').click()
  await expect(page.getByText('复制成功')).toBeVisible()
  const link = await page.evaluate(() => navigator.clipboard.readText())
  expect(link).toBe(new URL('/dish/3001?location=bottom', page.url()).href)
})
