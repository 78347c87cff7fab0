import { expect, test } from './fixtures'
import { getVideoState, seekVideo } from './pageHelpers'

const LESSON_PATH = '/learn?contentId=8511'

test.beforeEach(({ service }) => service.logIn())

test('keeps the playback position when the user changes the video quality or opens full screen', async ({ page }) => {
  await page.goto(LESSON_PATH)
  await seekVideo(page, 0.5)
  await expect.poll(() => getVideoState(page)).toMatchObject({ name: 'high', isPlaying: true })
  await expect.poll(async () => (await getVideoState(page)).second).toBeGreaterThanOrEqual(10)
  await page.getByText('高清').click()
  await page.getByText('标清').click()
  await expect.poll(() => getVideoState(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await getVideoState(page)).second).toBeGreaterThanOrEqual(10)
  // The controls hide after four seconds, which a slow phone may need for the click. A tap shows them again.
  await expect(async () => {
    if (await page.getByLabel('全屏').isHidden()) await page.getByLabel('视频').click()
    await page.getByLabel('全屏').click({ timeout: 3000 })
  }).toPass()
  await expect(page.getByLabel('退出全屏')).toBeVisible()
  const height = async () => (await page.locator('video').boundingBox())?.height
  await expect.poll(height).toBeGreaterThan(400)
  await expect.poll(() => getVideoState(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await getVideoState(page)).second).toBeGreaterThanOrEqual(10)
  await page.keyboard.press('Escape')
  await expect.poll(height).toBeLessThan(400)
  await expect.poll(() => getVideoState(page)).toMatchObject({ isPlaying: true })
})

test('resumes a failed video where it stopped', async ({ page, service }) => {
  await page.goto(LESSON_PATH)
  await seekVideo(page, 0.5)
  await expect.poll(async () => (await getVideoState(page)).second).toBeGreaterThanOrEqual(10)
  await service.overrideResponse('/video2/', { status: 503 })
  await page.getByText('高清').click()
  await page.getByText('标清').click()
  await expect(page.getByText('视频加载失败')).toBeVisible()
  await service.overrideResponse('/video2/', {})
  await page.getByLabel('播放').click()
  await expect.poll(() => getVideoState(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await getVideoState(page)).second).toBeGreaterThanOrEqual(10)
})

test('waits for a tap when the browser blocks autoplay', async ({ page }) => {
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
  await page.goto(LESSON_PATH)
  await page.getByLabel('播放').click()
  await expect.poll(() => getVideoState(page)).toMatchObject({ isPlaying: true })
})
