import type { Page } from '@playwright/test'
import { expect, kitTest as test } from './app'

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  await page.goto('/dev?section=courses')
})

const tap = (page: Page, button: string) => page.getByText(button, { exact: true }).click()

/** The paths of the app's requests whose address has the word in it. */
function requests(page: Page, word: string) {
  const paths: string[] = []
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    if (pathname.includes(word)) paths.push(pathname)
  })
  return paths
}

test('a double tap pays once, and the buyer owns the course while the notice is still on its way', async ({
  page,
  service,
}) => {
  const orders = requests(page, 'AppBuy')
  const payments = requests(page, '/payment/')
  await service.trouble('/payment/', { delay: 2000 })
  await page.getByText('wechat', { exact: true }).dblclick()
  await expect(page.getByText('购买中')).toBeVisible()
  await tap(page, '支付')
  await expect(page.getByText('已付款，服务器未确认')).toBeVisible()
  await tap(page, 'ali')
  await expect(async () => {
    await tap(page, 'fetch')
    await expect(page.getByText('已付款，服务器已确认')).toBeVisible({ timeout: 500 })
  }).toPass()
  expect(orders).toEqual(['/api/course/wechatAppBuy'])
  expect(payments).toHaveLength(1)
})

test('a payment that failed is told, one that was cancelled is not, and then Alipay works', async ({ page }) => {
  await tap(page, 'wechat')
  await tap(page, '失败')
  await expect(page.getByText('网络异常')).toBeVisible()
  await expect(page.getByText('未购买')).toBeVisible()
  await tap(page, 'ali')
  await tap(page, '返回')
  await expect(page.getByText('未购买')).toBeVisible()
  await expect(page.getByText('用户取消')).toBeHidden()
  await tap(page, 'ali')
  await tap(page, '支付')
  await expect(page.getByText('购买成功')).toBeVisible()
})

test('coins pay without another app', async ({ page }) => {
  await tap(page, 'pqo')
  await expect(page.getByText('购买成功')).toBeVisible()
})
