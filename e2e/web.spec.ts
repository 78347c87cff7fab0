import { createRequire } from 'node:module'
import type { Route } from '@playwright/test'
import { expect, test } from './app'
import { openAbove } from './page'

// The app's modules are of the older kind.
const { cleanHtml } = createRequire(import.meta.url)('../app/components/content/cleanHtml')

test('a web page opens under the header, and one step leaves it however far one has browsed', async ({ page }) => {
  await page.route('https://example.com/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<h1>${route.request().url()}</h1><a href="/ovens">Ovens</a>` }),
  )
  await page.goto('/link/2')
  const site = page.frameLocator('iframe')
  await site.getByRole('link').click()
  await expect(site.getByText('https://example.com/ovens')).toBeVisible()

  await page.getByLabel('返回').click()
  await page.waitForURL('/')
  // The address bar still follows the screens.
  await openAbove(page, '/comment/1002')
  await expect(page.getByText('谢谢喜欢，等你交作业！')).toBeVisible()
  await expect(page).toHaveURL('/comment/1002')
})

test('a page that never answers can be left', async ({ page }) => {
  await page.route('https://example.com/**', () => {})
  await page.goto('/link/2')
  await expect(page.getByRole('progressbar')).toBeVisible()
  await page.getByLabel('返回').click()
  await page.waitForURL('/')
})

test('a short link to a screen of the app opens that screen', async ({ page }) => {
  await page.goto('/link/1')
  await expect(page).toHaveURL('/recipe/1001')
})

test('a short link that leads nowhere can be tried again or left', async ({ page, service }) => {
  for (const trouble of [{ data: null }, { code: 1, msg: '链接已失效' }]) {
    await service.trouble('/api/link/get', trouble)
    await page.goto('/link/1')
    await expect(page.getByText('刷新')).toBeVisible()
    await page.getByLabel('返回').click()
    await page.waitForURL('/')
  }
  await openAbove(page, '/link/1')
  await expect(page.getByText('刷新')).toBeVisible()
  await service.reset()
  await page.getByText('刷新').click()
  await expect(page).toHaveURL('/recipe/1001')
})

test('a short link opens its screen also when the user has been elsewhere meanwhile', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('本周食单')).toBeVisible()
  // The app asks before it opens the link's screen. That screen asks again, and is answered when the user has gone on.
  const question = '**/api/link/get?*'
  const answerLater = async (route: Route) => {
    await page.getByText('发表评论').waitFor()
    await route.fallback()
  }
  await page.route(question, answerLater, { times: 1 })
  await page.route(question, (route) => route.continue(), { times: 1 })
  await openAbove(page, '/link/1')
  const isAnswered = page.waitForResponse(question)
  await openAbove(page, '/comment/1002')
  await isAnswered
  await page.goBack()
  await expect(page).toHaveURL('/recipe/1001')
})

test('no script in HTML from people runs', async ({ page }) => {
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
    await page.setContent(`<title>safe</title>${await cleanHtml(attack)}`)
    for (const link of await page.getByText('link').all()) await link.click()
    expect(await page.title(), attack).toBe('safe')
  }
})
