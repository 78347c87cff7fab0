import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { choosePictures, expireSession, locateOnTopScreen, pushScreen, scrollTo, tap } from './pageHelpers'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true })

test.beforeEach(({ service }) => service.logIn())

test('loads more of each feed on scrolling, and keeps likes when the user switches tabs', async ({ page }) => {
  await page.goto('/show')
  await page.getByText('学堂作业').waitFor()
  await scrollTo(page, '烤箱温度高了 10 度')
  await expect(page.getByText('学堂作业')).not.toBeInViewport()

  await tab(page, '面包圈').click()
  await expect(page.getByText('第三次交作业，终于满意了。').first()).toBeInViewport()
  await page.getByText('2201', { exact: true }).click()
  await expect(page.getByText('2202', { exact: true })).toBeVisible()
  await scrollTo(page, '组织很细，回弹也好。')

  await tab(page, '最新').click()
  await expect(page.getByText('第一次做就成功了，方子很稳！').first()).toBeInViewport()
  await tab(page, '面包圈').click()
  await expect(page.getByText('2202', { exact: true })).toBeVisible()
})

test('shows a new dish first, opens it after its first comment, and removes it once deleted', async ({
  page,
  service,
}) => {
  page.on('filechooser', () => {})
  const publish = page.getByRole('button', { name: '发布' })
  await page.goto('/show')
  await page.getByText('学堂作业').waitFor()
  await publish.click()
  await choosePictures(page, 1, () => page.getByText('上传作品').click())
  await page.getByPlaceholder('说点关于美食的点滴…').fill('今天的第一炉')
  await expect(page.getByLabel('删除图片')).toBeVisible()
  await expect(page.getByText(/%$/)).toHaveCount(0)
  await publish.click()
  await page.getByText('关闭').click()
  await page.waitForURL(/\/dish\/\d+$/)
  await page.goBack()
  await tab(page, '最新').click()
  await expect(page.getByText('今天的第一炉')).toBeInViewport()

  await service.overrideResponse('/api/comment/writeComment', { code: 1, msg: '评论太快了' })
  await page.getByText('评论', { exact: true }).first().click()
  await page.getByPlaceholder('请输入评论').fill('闻到香味了')
  await page.getByText('确定').click()
  await expect(page.getByText('评论太快了')).toBeVisible()
  await service.overrideResponse('/api/comment/writeComment', {})
  await page.getByText('确定').click()
  await page.waitForURL(/\/dish\/\d+\?location=bottom$/)
  await expect(page.getByText('闻到香味了').first()).toBeInViewport()

  await service.overrideResponse('/api/v2/feed/getNew', { delay: 20_000 })
  await page.getByRole('button', { name: '删除' }).click()
  await tap(page, '确定')
  await expect(page.getByText('闻到香味了')).toHaveCount(0)
  await expect(page.getByText('今天的第一炉')).toHaveCount(0)
})

test('opens the public tab instead of the followed users after a logout', async ({ page }) => {
  await page.goto('/show')
  await tab(page, '关注').click()
  await expect(page.getByText('已关注').first()).toBeVisible()
  await pushScreen(page, '/account')
  await page.getByText('退出登录').click()
  await page.waitForURL('/')

  await tab(page, '烘焙圈').click()
  await expect(tab(page, '作业')).toHaveAttribute('aria-selected', 'true')
  await page.getByText('学堂作业').waitFor()
  await tab(page, '关注').click()
  await page.waitForURL(/login/)
  await page.goBack()
  await expect(tab(page, '作业')).toHaveAttribute('aria-selected', 'true')
})

test('opens the public tab instead of the followed users if the user does not log in again', async ({ page }) => {
  await page.goto('/show')
  await page.getByText('学堂作业').waitFor()
  await expireSession(page)
  await tab(page, '关注').click()
  await page.waitForURL(/login/)
  await page.getByRole('button', { name: '返回' }).click()
  await expect(tab(page, '作业')).toHaveAttribute('aria-selected', 'true')
})

test('loads everything on the next tap if the network was down when the app started', async ({ page }) => {
  const requests = /csrfToken/
  await page.route(requests, (route) => route.abort())
  await page.goto('/show')
  await expect(locateOnTopScreen(page, '加载失败，点击重试')).toBeVisible()
  await page.unroute(requests)
  await tab(page, '最新').click()
  await expect(page.getByText('厨房话题')).toBeVisible()
  await tab(page, '作业').click()
  await page.getByText('学堂作业').waitFor()
})

test('suggests experts to users who follow nobody, and shows posts as soon as they follow one', async ({
  page,
  service,
}) => {
  await service.overrideResponse('/api/v2/feed/getFollow', { data: { content: [] } })
  await page.goto('/show')
  await tab(page, '关注').click()
  await expect(page.getByText('热圈达人')).toBeVisible()
  await service.overrideResponse('/api/v2/feed/getFollow', {})
  await page.getByRole('button', { name: '+关注' }).first().click()
  await expect(page.getByText('第一次做就成功了，方子很稳！').first()).toBeVisible()
})
