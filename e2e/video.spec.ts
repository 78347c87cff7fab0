import type { Page } from '@playwright/test'
import { expect, kitTest as test } from './app'

/** After a tap a browser lets videos start by themselves. */
async function open(page: Page) {
  await page.goto('/dev')
  await page.getByText('video', { exact: true }).click()
}

const video = (page: Page) =>
  page.locator('video').evaluate((element: HTMLVideoElement) => ({
    name: /(\w+)\.webm/.exec(element.src)?.[1],
    second: Math.floor(element.currentTime),
    isPlaying: !element.paused && element.readyState > 2,
  }))

async function jumpTo(page: Page, part: number) {
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
  await page.getByLabel('视频').click()
  const { x, y, width, height } = (await page.getByLabel('进度').boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  await page.mouse.click(x + width * part, y + height / 2)
}

test('a video goes on where it was in another definition, and on the whole screen', async ({ page }) => {
  await open(page)
  await jumpTo(page, 0.5)
  await expect.poll(() => video(page)).toMatchObject({ name: 'super', second: 10, isPlaying: true })
  await page.getByText('超清').click()
  await page.getByText('标清').click()
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await video(page)).second).toBeGreaterThanOrEqual(10)
  await page.getByLabel('全屏').click()
  await expect(page.getByText('screen full')).toBeVisible()
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await video(page)).second).toBeGreaterThanOrEqual(10)
  await page.keyboard.press('Escape')
  await expect(page.getByText('screen small')).toBeVisible()
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
})

test('a video that failed begins again where it stopped', async ({ page, service }) => {
  await open(page)
  await jumpTo(page, 0.5)
  await expect.poll(() => video(page)).toMatchObject({ second: 10 })
  await service.trouble('/video1/', { status: 503 })
  await page.getByText('超清').click()
  await page.getByText('高清').click()
  await expect(page.getByText('视频加载失败')).toBeVisible()
  await service.reset()
  await page.getByLabel('播放').click()
  await expect.poll(() => video(page)).toMatchObject({ name: 'high', isPlaying: true })
  expect((await video(page)).second).toBeGreaterThanOrEqual(10)
})

test('a video that the browser does not start by itself waits for a tap', async ({ page }) => {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype
    let isTapped = false
    addEventListener('pointerdown', () => {
      isTapped = true
    })
    HTMLMediaElement.prototype.play = function () {
      return isTapped ? play.call(this) : Promise.reject(new DOMException('no tap', 'NotAllowedError'))
    }
  })
  await page.goto('/dev?section=video')
  await expect(page.getByText('state pause')).toBeVisible()
  await page.getByText('prompt').click()
  await expect(page.getByText('播放不畅')).toBeHidden()
  await page.getByLabel('播放').click()
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
})
