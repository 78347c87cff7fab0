import { expect, test } from './app'

test('a recipe goes to WeChat once, however often one taps; the back button keeps it here', async ({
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
