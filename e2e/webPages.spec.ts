import { createRequire } from 'node:module'
import type { Route } from '@playwright/test'
import { expect, test } from './fixtures'
import { pushScreen } from './pageHelpers'

// This file is an ES module, but the app's files are compiled to CommonJS modules: load them with `require`.
const { sanitizeHtml } = createRequire(import.meta.url)('../app/components/content/sanitizeHtml')

test('opens a web page below the header, and leaves it in one step after the user has followed links', async ({
  page,
}) => {
  await page.route('https://example.com/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<h1>${route.request().url()}</h1><a href="/ovens">Ovens</a>` }),
  )
  await page.goto('/link/2')
  const site = page.frameLocator('iframe')
  await site.getByRole('link').click()
  await expect(site.getByText('https://example.com/ovens')).toBeVisible()

  await page.getByLabel('返回').click()
  await page.waitForURL('/')
  // The URL in the address bar must still change with the screens.
  await pushScreen(page, '/comment/1002')
  await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
  await expect(page).toHaveURL('/comment/1002')
})

test('lets the user leave a web page that never loads', async ({ page }) => {
  await page.route('https://example.com/**', () => {})
  await page.goto('/link/2')
  await expect(page.getByRole('progressbar')).toBeVisible()
  await page.getByLabel('返回').click()
  await page.waitForURL('/')
})

test('opens the screen that a short link leads to', async ({ page }) => {
  await page.goto('/link/1')
  await expect(page).toHaveURL('/recipe/1001')
})

test('lets the user retry or leave when a short link leads nowhere', async ({ page, service }) => {
  for (const trouble of [{ data: null }, { code: 1, msg: '链接已失效' }]) {
    await service.overrideResponse('/api/link/get', trouble)
    await page.goto('/link/1')
    await expect(page.getByText('刷新')).toBeVisible()
    await page.getByLabel('返回').click()
    await page.waitForURL('/')
  }
  await pushScreen(page, '/link/1')
  await expect(page.getByText('刷新')).toBeVisible()
  await service.reset()
  await page.getByText('刷新').click()
  await expect(page).toHaveURL('/recipe/1001')
})

test('opens the screen of a short link even if the user has opened another one meanwhile', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  // The app requests the target of the link before it opens the link's screen, and again from that screen. Delay the
  // second response until the user has opened another screen.
  const question = '**/api/link/get?*'
  const answerLater = async (route: Route) => {
    await page.getByText('发表评论').waitFor()
    await route.fallback()
  }
  await page.route(question, answerLater, { times: 1 })
  await page.route(question, (route) => route.continue(), { times: 1 })
  await pushScreen(page, '/link/1')
  const isAnswered = page.waitForResponse(question)
  await pushScreen(page, '/comment/1002')
  await isAnswered
  await page.goBack()
  await expect(page).toHaveURL('/recipe/1001')
})

test('does not run scripts in HTML that users have written', async ({ page }) => {
  const hit = 'document.title=1'
  const attacks = [
    `<script>${hit}</script>`,
    `<img src=x onerror=${hit}>`,
    `<svg/onload=${hit}><style><img src=x onerror=${hit}></style></svg>`,
    `<noscript><p title="</noscript><img src=x onerror=${hit}>">`,
    `<iframe><p title="</iframe><img src=x onerror=${hit}>">`,
    `<textarea><img title="</textarea><img src=x onerror=${hit}>">`,
    `<details open ontoggle=${hit}><summary>a</summary></details>`,
    `<video><source onerror=${hit} src=x></video>`,
    `<iframe src="javascript:parent.${hit}"></iframe>`,
    `<a href="java\tscript:${hit}">link</a>`,
    `<a href="&#1;javascript:${hit}">link</a>`,
  ]
  for (const attack of attacks) {
    await page.setContent(`<title>safe</title>${await sanitizeHtml(attack)}`)
    for (const link of await page.getByText('link').all()) await link.click()
    expect(await page.title(), attack).toBe('safe')
  }
})

test('a page that a user has embedded in a text cannot download files or replace the text', async ({ page }) => {
  const attachment = { 'content-disposition': 'attachment' }
  const script = 'try { top.location = "https://a.test/login" } catch {}'
  await page.route('https://a.test/file', (route) => route.fulfill({ headers: attachment, body: 'a' }))
  await page.route('https://a.test/player', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<button onclick='${script}'>play</button>` }),
  )
  let hasDownloaded = false
  page.on('download', () => {
    hasDownloaded = true
  })
  const players = '<iframe src="https://a.test/file"></iframe><iframe src="https://a.test/player"></iframe>'
  await page.setContent(await sanitizeHtml(`<p>text</p>${players}`))
  await page.frameLocator('iframe >> nth=1').getByText('play').click()
  await page.waitForTimeout(500)
  await expect(page.getByText('text')).toBeVisible()
  expect(hasDownloaded).toBe(false)
})
