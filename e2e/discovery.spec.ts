import { expect, test } from './fixtures'
import { overrideResponseData, pushScreen, tapNotification, waitForNetworkIdle } from './pageHelpers'

test('plays a video, and keeps playing while the user reads its comments', async ({ page }) => {
  await page.goto('/classify/video')
  await page.getByText('一个手势学会翻拌').click()
  const player = page.frameLocator('iframe')
  const second = () => player.locator('video').evaluate((element: HTMLVideoElement) => element.currentTime)
  await player.getByLabel('播放').click()
  await expect.poll(second).toBeGreaterThan(0.5)
  await page.getByLabel('评论').click()
  await expect(page.getByText('发表评论')).toBeVisible()
  expect(await second()).toBeGreaterThan(0.5)

  // Only one player must be left. Otherwise the sound of both videos would mix.
  await pushScreen(page, '/video/4902')
  await expect(page.getByText('#圆圆妈妈/')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(1)
})

test('updates the number of comments when the user taps a notification for the open video', async ({ page }) => {
  await page.goto('/video/4901')
  await waitForNetworkIdle(page)
  await overrideResponseData(page, 'comment/getFloor', { count: 1234 })
  await tapNotification(page, 'pqo://app/video/4901')
  await expect(page.getByLabel('评论')).toHaveText('1234')
})

test('opens the recipes of a category, and shows the cached categories when loading fails', async ({
  page,
  service,
}) => {
  const bread = page.getByRole('tab', { name: '面包', exact: true })
  await page.goto('/classify')
  await bread.click()
  await page.getByText('贝果', { exact: true }).click()
  await expect(page).toHaveURL(/\/search\/detail\/%E8%B4%9D%E6%9E%9C\?classifyId=\d+$/)

  await service.overrideResponse('/api/classify/', { code: 1, msg: '烤箱太忙了' })
  await page.goto('/classify')
  await expect(page.getByText('烤箱太忙了').first()).toBeVisible()
  await bread.click()
  await expect(page.getByText('贝果', { exact: true })).toBeVisible()
})

test('shows that a user is followed after switching between leaderboards', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/rank?type=dish')
  const best = page.getByRole('button', { name: '关注' }).first()
  await expect(best).toHaveText('＋关注')
  await best.click()
  await expect(best).toHaveText('已关注')
  await page.getByText('Mulbo榜').click()
  await expect(page.getByText(/总获Mulbo \d/).first()).toBeVisible()
  await page.getByText('学霸榜').click()
  await expect(page.getByText(/作业 \d/).first()).toBeVisible()
  await expect(best).toHaveText('已关注')
})
