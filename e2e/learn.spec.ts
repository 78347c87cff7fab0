import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { getVideoState, scrollTo, seekVideo, tap } from './pageHelpers'

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  await page.goto('/learn?contentId=8511')
})

const openStep = async (page: Page, tabName: string, step: string) => {
  await page.getByRole('tab', { name: tabName }).click()
  await page.getByRole('tab', { name: step }).click()
}

test('restores the step, quality, play mode and position of a course, and can switch the video server', async ({
  page,
  service,
}) => {
  // Allow more time: the app offers the other video server only after a while.
  test.slow()
  await openStep(page, '制作', '入模')
  await expect.poll(() => getVideoState(page)).toMatchObject({ server: 'video2', name: 'high', isPlaying: true })
  await page.getByLabel('视频').click()
  await page.getByLabel('更多').click()
  await tap(page, '换清晰度')
  await page.getByText('标清').click()
  await expect.poll(() => getVideoState(page)).toMatchObject({ name: 'standard', isPlaying: true })
  await tap(page, '步骤连播')
  await tap(page, '单步循环')

  await service.overrideResponse('/video2/', { delay: 60_000 })
  await page.getByRole('tab', { name: '出炉之后' }).click()
  await page.getByText('播放不畅').click({ timeout: 10_000 })
  await expect.poll(() => getVideoState(page)).toMatchObject({ server: 'video1', name: 'standard', isPlaying: true })
  await seekVideo(page, 0.5)
  await expect.poll(() => getVideoState(page)).toMatchObject({ second: 10 })

  await service.overrideResponse('/video2/', {})
  await page.reload()
  await expect(page.getByRole('tab', { name: '出炉之后', selected: true })).toBeVisible()
  await expect(page.getByText('单步循环')).toBeVisible()
  await expect.poll(() => getVideoState(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await getVideoState(page)).second).toBeGreaterThanOrEqual(10)
  await seekVideo(page, 0.95)
  await expect.poll(async () => (await getVideoState(page)).second, { timeout: 10_000 }).toBeLessThan(10)
  await expect.poll(() => getVideoState(page)).toMatchObject({ isPlaying: true })
})

test('leaves the course in one step back after several steps of it were opened', async ({ page }) => {
  const words = page.frameLocator('iframe[title=web]').getByText(/./).first()
  await openStep(page, '制作', '入模')
  await expect(words).toBeVisible()
  await page.getByRole('tab', { name: '出炉之后' }).click()
  await expect(words).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('the button for the next step shows it from its start, even if the user has scrolled down', async ({ page }) => {
  // As in split screen. On a higher screen, the next step would be too short to stay scrolled down.
  await page.setViewportSize({ width: 390, height: 420 })
  await page.reload()
  await openStep(page, '制作', '看懂每个阶段的状态')
  const lastWords = page.getByText('倒入模具')
  await expect(lastWords).toBeVisible()
  await page.mouse.move(200, 300)
  await page.mouse.wheel(0, 2000)
  await expect(lastWords).toBeInViewport()
  await page.getByLabel('视频').click()
  await page.getByLabel('下一步').click()
  await expect(page.getByRole('tab', { name: '入模' })).toBeInViewport()
})

test('the page stays scrolled down when the user chooses a step that has to be bought first', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 420 })
  await page.goto('/learn?contentId=8502')
  const lastIngredient = page.getByText('黄油')
  await expect(lastIngredient).toBeVisible()
  await page.mouse.move(200, 300)
  await page.mouse.wheel(0, 2000)
  await expect(lastIngredient).toBeInViewport()
  await page.getByLabel('视频').click()
  await tap(page, '步骤')
  await tap(page, '份量与称量')
  await expect(page.getByText('购买后可学习完整内容')).toBeVisible()
  await expect(lastIngredient).toBeInViewport()
})

test('shows the whole text about a step on a narrow phone, even while the video is paused', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 640 })
  await page.reload()
  await openStep(page, '制作', '入模')
  await page.getByLabel('视频').click()
  await page.getByLabel('暂停').click()
  await tap(page, '图文')
  // Use the second iframe: the first one, below the video, contains the same text.
  const words = page.locator('iframe[title=web]').nth(1)
  const box = await words.boundingBox()
  expect(box && box.x + box.width).toBeLessThanOrEqual(320)

  // The header is hidden while the text is open, because it would cover the first line.
  const header = page.getByLabel('更多')
  await expect(header).toBeHidden()
  await scrollTo(page, '柠檬汁')
  await page.getByLabel('关闭').click({ position: { x: 5, y: 90 } })
  await expect(header).toBeVisible()
})

test('scales the ingredients of a course to the servings and to the size of the baking pan', async ({ page }) => {
  await openStep(page, '准备', '份量与称量')
  const amount = (text: string) => expect(page.getByText(text, { exact: true })).toBeVisible()
  await amount('100g')
  await page.getByLabel('份量', { exact: true }).fill('4')
  await tap(page, '明白啦！')
  await amount('200g')

  await openStep(page, '制作', '入模')
  await amount('100g')
  for (const answer of ['取消', '换算']) {
    await tap(page, '方模换算')
    const length = page.getByLabel('长度')
    await expect(length.getByText('20cm')).toBeInViewport()
    await length.hover()
    // Scroll by ten rows of 40 px, which are one centimeter each, and a little more.
    await page.mouse.wheel(0, 410)
    await expect(length.getByText('30cm')).toHaveCSS('opacity', '1')
    await tap(page, answer)
    await amount(answer === '换算' ? '150g' : '100g')
  }
  await tap(page, '清除换算')
  await amount('100g')
  // The app shows its tip about changed amounts only once for each course.
  await expect(page.getByText('明白啦！')).toBeHidden()
})
