import type { Page } from '@playwright/test'
import { expect, kitTest as test } from './app'
import { choosePictures } from './page'

test.beforeEach(({ page }) => page.goto('/dev?section=dialogs'))

const open = (page: Page, dialog: string) => page.getByText(dialog, { exact: true }).click()

const upload = (page: Page, count: number) => choosePictures(page, count, () => open(page, 'openImageUpload'))

test('a prompt gives back what was typed', async ({ page }) => {
  await open(page, 'input')
  await page.keyboard.type('草莓蛋糕')
  await page.getByText('确定').click()
  await expect(page.getByText('「草莓蛋糕」')).toBeVisible()
  await expect(page.getByText('确定')).toBeHidden()
})

test('two pictures go up one after the other, and one sees how far they are', async ({ page, context }) => {
  const network = await context.newCDPSession(page)
  const speed = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 500_000 }
  await network.send('Network.emulateNetworkConditions', speed)
  await upload(page, 2)
  await expect(page.getByText('0/2')).toBeVisible()
  await expect(page.getByText(/^[1-9]\d?%$/)).toBeVisible()
  await expect(page.getByText('1/2')).toBeVisible()
  await expect(page.getByText('2/2')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page.getByText('2/2')).toBeHidden()
})

test('a refused picture is told with its reason, and counted at the end', async ({ page, service }) => {
  await service.trouble('/api/file/uploadImage', { code: 1, msg: '图片太大了' })
  await upload(page, 1)
  await expect(page.getByText('图片太大了')).toBeVisible()
  await expect(page.getByText('0/1')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page.getByText('有1张图片上传失败。')).toBeVisible()
  await expect(page.getByText('0/1')).toBeHidden()
})

test('a double tap opens a dialog and leaves it open', async ({ page }) => {
  await page.getByText('DimOverlay', { exact: true }).dblclick()
  await page.waitForTimeout(500)
  await expect(page.getByText('已关闭')).toBeHidden()
  await page.mouse.click(200, 800)
  await expect(page.getByText('已关闭')).toBeVisible()
})
