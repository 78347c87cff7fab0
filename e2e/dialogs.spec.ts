import type { Page } from '@playwright/test'
import { expect, devPageTest as test } from './fixtures'
import { choosePictures } from './pageHelpers'

test.beforeEach(({ page }) => page.goto('/dev?section=dialogs'))

const openExample = (page: Page, dialog: string) => page.getByText(dialog, { exact: true }).click()

const upload = (page: Page, count: number) => choosePictures(page, count, () => openExample(page, 'openImageUpload'))

test('returns the text that was typed into a prompt', async ({ page }) => {
  await openExample(page, 'input')
  await page.keyboard.type('草莓蛋糕')
  await page.getByText('确定').click()
  await expect(page.getByText('「草莓蛋糕」')).toBeVisible()
  await expect(page.getByText('确定')).toBeHidden()
})

test('uploads two pictures one after the other, and shows the progress', async ({ page, context }) => {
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

test('shows why the server rejected a picture, and counts the failed uploads at the end', async ({ page, service }) => {
  await service.overrideResponse('/api/file/uploadImage', { code: 1, msg: '图片太大了' })
  await upload(page, 1)
  await expect(page.getByText('图片太大了')).toBeVisible()
  await expect(page.getByText('0/1')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page.getByText('有1张图片上传失败。')).toBeVisible()
  await expect(page.getByText('0/1')).toBeHidden()
})

test('keeps a dialog open when a double tap opens it', async ({ page }) => {
  await page.getByText('DimOverlay', { exact: true }).dblclick()
  await page.waitForTimeout(500)
  await expect(page.getByText('已关闭')).toBeHidden()
  await page.mouse.click(200, 800)
  await expect(page.getByText('已关闭')).toBeVisible()
})
