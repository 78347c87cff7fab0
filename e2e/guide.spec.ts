import { expect, test } from './fixtures'
import { getVideoState, locateOnTopScreen, logInByPhone, pushScreen } from './pageHelpers'

test('charges once for the guide on a double tap, and plays its videos before the payment is recorded', async ({
  page,
  service,
}) => {
  const orders: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/course/buyNewbieGuideCourse')) orders.push(request.url())
  })
  await service.logIn()
  await service.overrideResponse('/payment/', { delay: 30_000 })
  await page.goto('/newbie')
  await page.getByRole('tab', { name: '技巧百科' }).click()
  await page.getByText('解锁全部视频').click()
  await expect(page).toHaveURL('/newbie/unlock')
  await page.getByRole('button', { name: '微信支付 ¥ 49.9' }).dblclick()
  await page.getByRole('dialog').getByText('支付', { exact: true }).click()
  await expect(page.getByText('解锁成功')).toBeVisible()
  await expect(page).toHaveURL('/newbie')
  await expect(page.getByText('解锁全部视频')).toHaveCount(0)
  expect(orders).toHaveLength(1)

  await page.getByText('翻拌不消泡的手法').click()
  await expect(page).toHaveURL('/newbie/video?contentId=7502')
  await expect.poll(() => getVideoState(page)).toMatchObject({ isPlaying: true })
})

test('opens the requested video after the login that it requires', async ({ page, service }) => {
  await service.logIn()
  await service.overrideResponse('/api/education/getStartClass', { code: 10001, msg: '请先登录' })
  await page.goto('/newbie/video?contentId=7501')
  await expect(page.getByLabel('同意')).toBeVisible()
  await service.reset()
  await logInByPhone(page, '13800000000')
  await expect(page.getByText('蛋白打到什么程度算好')).toBeVisible()
})

test('opens the favorites on the tab with the articles after an article was added', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/article/7003')
  await page.getByRole('button', { name: '收藏' }).click()
  await expect(page.getByRole('button', { name: '已收藏' })).toBeVisible()
  await pushScreen(page, '/collect/11')
  await expect(page.getByRole('tab', { name: '文章', selected: true })).toBeVisible()
  await expect(locateOnTopScreen(page, '淡奶油打发失败的 5 个原因')).toBeVisible()
})

test('asks for more friends until three have helped, and then opens the course', async ({ page }) => {
  await page.goto('/assistanceActivity?contentId=8502&clientId=11')
  await page.getByRole('button', { name: '邀请好友支持我' }).click({ force: true })
  await expect(page.getByText('还差1人即可领取')).toBeVisible()
  await expect(page.getByText('分享至')).toBeVisible()

  await page.goto('/assistanceActivity?contentId=8503&clientId=11')
  await page.getByRole('button', { name: '去上课' }).click({ force: true })
  await expect(page).toHaveURL(/login/)
})

test('updates the number of friends who have helped when the user returns from another app', async ({
  page,
  service,
}) => {
  const activity = { courseTitle: '生吐司', masterClient: { clientImage: '' } }
  await service.overrideResponse('/api/education/getActivityAssistance', { data: activity })
  await page.goto('/assistanceActivity?contentId=8502&clientId=11')
  await expect(page.getByText('还差3人即可领取')).toBeVisible()
  await service.reset()
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByText('还差1人即可领取')).toBeVisible()
})
