import type { Page } from '@playwright/test'
import { expect, test } from './app'
import { jumpTo, tap, video } from './page'

test.beforeEach(async ({ page, service }) => {
  await service.logIn()
  await page.goto('/learn?contentId=8511')
})

const openStep = async (page: Page, group: string, step: string) => {
  await page.getByRole('tab', { name: group }).click()
  await page.getByRole('tab', { name: step }).click()
}

test('a learner chooses step, definition, server and play mode, and goes on where they were', async ({
  page,
  service,
}) => {
  // The other server is offered only after a while.
  test.slow()
  await openStep(page, '制作', '入模')
  await expect.poll(() => video(page)).toMatchObject({ server: 'video2', name: 'high', isPlaying: true })
  await page.getByLabel('视频').click()
  await page.getByLabel('更多').click()
  await tap(page, '换清晰度')
  await page.getByText('标清').click()
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
  await tap(page, '步骤连播')
  await tap(page, '单步循环')

  await service.trouble('/video2/', { delay: 60_000 })
  await page.getByRole('tab', { name: '出炉之后' }).click()
  await page.getByText('播放不畅').click({ timeout: 10_000 })
  await expect.poll(() => video(page)).toMatchObject({ server: 'video1', name: 'standard', isPlaying: true })
  await jumpTo(page, 0.5)
  await expect.poll(() => video(page)).toMatchObject({ second: 10 })

  await service.trouble('/video2/', {})
  await page.reload()
  await expect(page.getByRole('tab', { name: '出炉之后', selected: true })).toBeVisible()
  await expect(page.getByText('单步循环')).toBeVisible()
  await expect.poll(() => video(page)).toMatchObject({ name: 'standard', isPlaying: true })
  expect((await video(page)).second).toBeGreaterThanOrEqual(10)
  await jumpTo(page, 0.95)
  await expect.poll(async () => (await video(page)).second, { timeout: 10_000 }).toBeLessThan(10)
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
})

test('one step back leaves the course, however many steps one has read', async ({ page }) => {
  const words = page.frameLocator('iframe[title=web]').getByText(/./).first()
  await openStep(page, '制作', '入模')
  await expect(words).toBeVisible()
  await page.getByRole('tab', { name: '出炉之后' }).click()
  await expect(words).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('a learner doubles the recipe, and converts it for their own mould', async ({ page }) => {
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
    // Ten entries of a centimetre, and a little more.
    await page.mouse.wheel(0, 410)
    await expect(length.getByText('30cm')).toHaveCSS('opacity', '1')
    await tap(page, answer)
    await amount(answer === '换算' ? '150g' : '100g')
  }
  await tap(page, '清除换算')
  await amount('100g')
  // It is told once for each course.
  await expect(page.getByText('明白啦！')).toBeHidden()
})
