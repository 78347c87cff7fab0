import { expect, test } from './app'
import { allAnswers, changeAnswers, notify, openAbove } from './page'

test('a video plays from its list, also while one reads its comments', async ({ page }) => {
  await page.goto('/classify/video')
  await page.getByText('一个手势学会翻拌').click()
  const film = page.frameLocator('iframe').locator('video')
  const second = () => film.evaluate((element: HTMLVideoElement) => element.currentTime)
  // The browser's own player takes no tap before it has the film.
  await expect.poll(() => film.evaluate((element: HTMLVideoElement) => element.readyState)).toBeGreaterThan(0)
  await film.click()
  await expect.poll(second).toBeGreaterThan(0.5)
  await page.getByLabel('评论').click()
  await expect(page.getByText('发表评论')).toBeVisible()
  expect(await second()).toBeGreaterThan(0.5)

  // Two films at once would be heard together.
  await openAbove(page, '/video/4902')
  await expect(page.getByText('/03:15/')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(1)
})

test('a notification tells of a new comment on the video in front, which counts it', async ({ page }) => {
  await page.goto('/video/4901')
  await allAnswers(page)
  await changeAnswers(page, 'comment/getFloor', { count: 1234 })
  await notify(page, 'pqo://app/video/4901')
  await expect(page.getByLabel('评论')).toHaveText('1234')
})

test('a category leads to its recipes; those of the last visit show while the service is away', async ({
  page,
  service,
}) => {
  const bread = page.getByRole('tab', { name: '面包', exact: true })
  await page.goto('/classify')
  await bread.click()
  await page.getByText('贝果', { exact: true }).click()
  await expect(page).toHaveURL(/\/search\/detail\/%E8%B4%9D%E6%9E%9C\?classifyId=\d+$/)

  await service.trouble('/api/classify/', { code: 1, msg: '烤箱太忙了' })
  await page.goto('/classify')
  await expect(page.getByText('烤箱太忙了').first()).toBeVisible()
  await bread.click()
  await expect(page.getByText('贝果', { exact: true })).toBeVisible()
})

test('who is followed on a leaderboard is still followed after a look at another one', async ({ page, service }) => {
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
