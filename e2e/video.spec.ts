import { expect, test } from './app'
import { jumpTo, video } from './page'

const LESSON = '/learn?contentId=8511'

test.beforeEach(({ service }) => service.logIn())

test('a video goes on where it was in another definition, and on the whole screen', async ({ page }) => {
  await page.goto(LESSON)
  await jumpTo(page, 0.5)
  await expect.poll(() => video(page)).toMatchObject({ name: 'high', isPlaying: true })
  await expect.poll(async () => (await video(page)).second).toBeGreaterThanOrEqual(10)
  await page.getByText('高清').click()
  await page.getByText('标清').click()
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await video(page)).second).toBeGreaterThanOrEqual(10)
  await page.getByLabel('全屏').click()
  await expect(page.getByLabel('退出全屏')).toBeVisible()
  const height = async () => (await page.locator('video').boundingBox())?.height
  await expect.poll(height).toBeGreaterThan(400)
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await video(page)).second).toBeGreaterThanOrEqual(10)
  await page.keyboard.press('Escape')
  await expect.poll(height).toBeLessThan(400)
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
})

test('a video that failed begins again where it stopped', async ({ page, service }) => {
  await page.goto(LESSON)
  await jumpTo(page, 0.5)
  await expect.poll(async () => (await video(page)).second).toBeGreaterThanOrEqual(10)
  await service.trouble('/video2/', { status: 503 })
  await page.getByText('高清').click()
  await page.getByText('标清').click()
  await expect(page.getByText('视频加载失败')).toBeVisible()
  await service.trouble('/video2/', {})
  await page.getByLabel('播放').click()
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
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
  await page.goto(LESSON)
  await page.getByLabel('播放').click()
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
})
