import { expect, test } from './app'
import { logInByPhone, openAbove, top, video } from './page'

test('a double tap unlocks the guide once, and its videos open before the payment is booked', async ({
  page,
  service,
}) => {
  const orders: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/course/buyNewbieGuideCourse')) orders.push(request.url())
  })
  await service.logIn()
  await service.trouble('/payment/', { delay: 30_000 })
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
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
})

test('who has to log in on the way to a video finds it after that', async ({ page, service }) => {
  await service.logIn()
  await service.trouble('/api/education/getStartClass', { code: 10001, msg: '请先登录' })
  await page.goto('/newbie/video?contentId=7501')
  await expect(page.getByLabel('同意')).toBeVisible()
  await service.reset()
  await logInByPhone(page, '13900001001')
  await expect(page.getByText('蛋白打到什么程度算好')).toBeVisible()
})

test('a collected article is what the favourites open on', async ({ page, service }) => {
  await service.logIn()
  await page.goto('/article/7003')
  await page.getByRole('button', { name: '收藏' }).click()
  await expect(page.getByRole('button', { name: '已收藏' })).toBeVisible()
  await openAbove(page, '/collect/11')
  await expect(page.getByRole('tab', { name: '文章', selected: true })).toBeVisible()
  await expect(top(page, '淡奶油打发失败的 5 个原因')).toBeVisible()
})

test('friends are asked until three have helped', async ({ page }) => {
  await page.goto('/assistanceActivity?contentId=8502&clientId=11')
  await page.getByRole('button', { name: '邀请好友支持我' }).click({ force: true })
  await expect(page.getByText('还差1人即可领取')).toBeVisible()
  await expect(page.getByText('分享至')).toBeVisible()

  await page.goto('/assistanceActivity?contentId=8503&clientId=11')
  await page.getByRole('button', { name: '去上课' }).click({ force: true })
  await expect(page).toHaveURL(/login/)
})

test('who comes back from asking friends in another app sees who has helped', async ({ page, service }) => {
  const activity = { courseTitle: '生吐司', masterClient: { clientImage: '' } }
  await service.trouble('/api/education/getActivityAssistance', { data: activity })
  await page.goto('/assistanceActivity?contentId=8502&clientId=11')
  await expect(page.getByText('还差3人即可领取')).toBeVisible()
  await service.reset()
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByText('还差1人即可领取')).toBeVisible()
})
