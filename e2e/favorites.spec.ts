import { expect, test } from './fixtures'
import { locateOnTopScreen, pushScreen } from './pageHelpers'

test('opens the favorites on the type that was added last, and lists each type', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/collection/9003')
  const response = page.waitForResponse(/collection\/collect/)
  await page.getByText('收藏', { exact: true }).click()
  await expect(page.getByText('已收藏')).toBeVisible()
  await response
  await pushScreen(page, '/collect/11')
  const tab = (name: string) => page.getByRole('tab', { name }).last()
  await expect(tab('食单')).toHaveAttribute('aria-selected', 'true')
  await expect(locateOnTopScreen(page, '一周早餐不重样')).toBeVisible()

  await tab('食谱').click()
  await expect(page.getByText('4道食谱')).toBeVisible()
  await tab('问答').click()
  await expect(page.getByText('揉了半小时还是不出膜怎么办？')).toBeVisible()
  await tab('文章').click()
  await expect(page.getByText('草莓季：怎么挑')).toBeVisible()
  await tab('课程').click()
  await page.getByText('松饼与早餐摆盘').click()
  await expect(page).toHaveURL('/lesson?contentId=8521')
})

test('returns to the activity with a message if the user has no recipe list for it', async ({ page, service }) => {
  await service.logIn(12)
  await page.goto('/activity/recipe/collection')
  await page.getByText('参与活动').click()
  await expect(page.getByText('你没有可以参赛的食单')).toBeVisible()
  await expect(page).toHaveURL('/activity/recipe/collection')
})
