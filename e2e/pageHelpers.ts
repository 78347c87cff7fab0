import { gzipSync } from 'node:zlib'
import { type BrowserContext, expect, type Locator, type Page, type Request } from '@playwright/test'
import sharp from 'sharp'

/**
 * Logs a member in as if they had logged in on an earlier visit: sets the session cookie and the local storage. Call
 * this before opening a page.
 */
export async function logIn(context: BrowserContext, address: string, clientId = 11) {
  const answer = await context.request.post(`${address}/control`, { data: { login: clientId } })
  const { session, client } = await answer.json()
  const localStorage = [{ name: 'client_info', value: JSON.stringify(client) }]
  await context.setStorageState({ cookies: [], origins: [{ origin: address, localStorage }] })
  await context.addCookies([{ name: 'panquo', value: session, url: address }])
}

/**
 * Narrows a locator to the elements on the top screen. The screens below it stay in the DOM, and they remain visible
 * until the top screen has slid in.
 */
export const limitToTopScreen = (found: Locator) => found.and(found.page().locator(':not([aria-hidden="true"] *)'))
export const locateOnTopScreen = (page: Page, text: string | RegExp) =>
  limitToTopScreen(page.getByText(text, { exact: true })).last()
export const tap = (page: Page, text: string | RegExp) => locateOnTopScreen(page, text).click()

/** Logs in by phone number and password. Call this when the app shows the login page. */
export async function logInByPhone(page: Page, phone: string) {
  await page.getByLabel('同意').click()
  await tap(page, '其他登录方式')
  await page.getByRole('textbox', { name: '请输入手机号' }).fill(phone)
  await page.getByRole('textbox', { name: '请输入密码' }).fill('panquo123')
  await page.getByRole('button', { name: '登录' }).last().click()
}

/** Waits until the app has received all responses and sends no further requests. */
export async function waitForNetworkIdle(page: Page) {
  let last: Request | undefined
  for (let requests = await page.requests(); requests.at(-1) !== last; requests = await page.requests()) {
    last = requests.at(-1)
    await Promise.all(requests.map((request) => request.response()))
    // The app may send further requests when it has processed a response.
    await page.waitForTimeout(500)
  }
}

/**
 * Lets the session expire: the server rejects the next request that requires a login, while the app still treats the
 * user as logged in. Waits for pending requests first, so that they aren't rejected.
 */
export async function expireSession(page: Page) {
  await waitForNetworkIdle(page)
  await page.context().clearCookies()
}

/** Opens a screen above the current one without reloading the app, by simulating the browser's forward button. */
export async function pushScreen(page: Page, address: string) {
  await page.waitForFunction(() => history.state)
  await page.evaluate((path) => {
    history.pushState({ depth: history.state.depth + 1, isOpening: true }, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)
  // The app replaces this history state when it has opened the screen.
  await page.waitForFunction(() => !history.state.isOpening)
}

/** Simulates a tap on a push notification while the app is open. */
export const tapNotification = (page: Page, url: string) =>
  page.evaluate((link) => Reflect.get(globalThis, 'openNotification')({ extra: { url: link } }), url)

/**
 * Waits until the appeal page, the only one that blocked users see, has loaded its notice. The notice pushes the
 * buttons down, so an earlier tap could miss them.
 */
export const waitForAppealPage = (page: Page) =>
  expect.poll(async () => (await page.locator('iframe').last().boundingBox())?.height).toBeGreaterThan(20)

/** Drops the next response from an endpoint: the server processes the request, but the app gets a network error. */
export const dropNextResponse = (page: Page, path: string) =>
  page.route(
    `**/api/${path}?*`,
    async (route) => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

/**
 * Reloads the app while a request is pending. `send` triggers the request to `path`. The server processes the request,
 * but the app never gets the response. With `isRequestLost`, the request doesn't reach the server either.
 */
export async function reloadDuringRequest(page: Page, path: string, send: () => Promise<void>, isRequestLost = false) {
  let onRequest = () => {}
  const requestSent = new Promise<void>((resolve) => {
    onRequest = resolve
  })
  const address = `**/api/${path}?*`
  await page.route(address, async (route) => {
    if (!isRequestLost) await route.fetch()
    onRequest()
  })
  await send()
  await requestSent
  // Block further requests: browsers let a page send some while it unloads.
  await page.evaluate(() => Reflect.set(globalThis, 'fetch', () => new Promise(() => {})))
  await page.reload()
  await page.unroute(address)
}

/** Replaces fields in the `data` of all further responses from an endpoint. */
export const overrideResponseData = (page: Page, path: string, fields: object) =>
  page.route(`**/api/${path}?*`, async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    await route.fulfill({ response, json: { ...answer, data: { ...data, ...fields } } })
  })

/**
 * Records the app's further requests whose URL path contains `word`. Returns the array to which their paths are added.
 */
export function recordRequestPaths(page: Page, word: string) {
  const paths: string[] = []
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    if (pathname.includes(word)) paths.push(pathname)
  })
  return paths
}

/**
 * Records the scripts that the page loads from now on. Returns a function that resolves to their total gzipped size in
 * bytes.
 */
export function recordScriptSize(page: Page) {
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script')
      sizes.push(response.body().then((code) => gzipSync(code).length))
  })
  return async () => (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
}

/** Scrolls down until the text is in the viewport and has stopped moving. */
export async function scrollTo(page: Page, text: string) {
  const target = limitToTopScreen(page.getByText(text)).first()
  await page.mouse.move(200, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(target).toBeInViewport({ timeout: 500 })
  }).toPass({ intervals: [0] })
  await target.hover()
}

/**
 * Returns the state of the video on the page: `name` is its file name without the extension, `second` the playback
 * position.
 */
export const getVideoState = (page: Page) =>
  page.locator('video').evaluate((element: HTMLVideoElement) => ({
    server: /video\d/.exec(element.src)?.[0],
    name: /(\w+)\.webm/.exec(element.src)?.[1],
    second: Math.floor(element.currentTime),
    isPlaying: !element.paused && element.readyState > 2,
  }))

/**
 * Waits until the video plays, then taps its progress bar. `fraction` is the new position as a fraction of the
 * duration.
 */
export async function seekVideo(page: Page, fraction: number) {
  await expect.poll(() => getVideoState(page)).toMatchObject({ isPlaying: true })
  await page.getByLabel('视频').click()
  const { x, y, width, height } = (await page.getByLabel('进度').boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  await page.mouse.click(x + width * fraction, y + height / 2)
}

/**
 * Selects `count` generated pictures in the file dialog that `tap` opens. They are large enough for the upload progress
 * to be visible.
 */
export async function choosePictures(page: Page, count: number, tap: () => Promise<void>) {
  const noise = { type: 'gaussian', mean: 128, sigma: 60 } as const
  const buffer = await sharp({ create: { width: 800, height: 600, channels: 3, background: '#fff', noise } })
    .jpeg({ quality: 90 })
    .toBuffer()
  const files = Array.from({ length: count }, (_, index) => ({
    name: `${index}.jpg`,
    mimeType: 'image/jpeg',
    buffer,
  }))
  const choosing = page.waitForEvent('filechooser')
  await tap()
  await (await choosing).setFiles(files)
}
