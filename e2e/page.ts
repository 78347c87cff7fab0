import { gzipSync } from 'node:zlib'
import { type BrowserContext, expect, type Locator, type Page, type Request } from '@playwright/test'
import sharp from 'sharp'

/** Logs a member in as an earlier visit would have left it. Call it before a page is opened. */
export async function logIn(context: BrowserContext, address: string, clientId = 11) {
  const answer = await context.request.post(`${address}/control`, { data: { login: clientId } })
  const { session, client } = await answer.json()
  const localStorage = [{ name: 'client_info', value: JSON.stringify(client) }]
  await context.setStorageState({ cookies: [], origins: [{ origin: address, localStorage }] })
  await context.addCookies([{ name: 'panquo', value: session, url: address }])
}

/** Of these, what is on the screen in front. The screens below stay in the document, and in sight until it is there. */
export const inFront = (found: Locator) => found.and(found.page().locator(':not([aria-hidden="true"] *)'))
export const top = (page: Page, text: string | RegExp) => inFront(page.getByText(text, { exact: true })).last()
export const tap = (page: Page, text: string | RegExp) => top(page, text).click()

/** Logs a member in on the login page, where the app has sent the user. */
export async function logInByPhone(page: Page, phone: string) {
  await page.getByLabel('同意').click()
  await tap(page, '其他登录方式')
  await page.getByRole('textbox', { name: '请输入手机号' }).fill(phone)
  await page.getByRole('textbox', { name: '请输入密码' }).fill('panquo123')
  await page.getByRole('button', { name: '登录' }).last().click()
}

/** Waits until the app has all its answers, and asks for nothing more. */
export async function allAnswers(page: Page) {
  let last: Request | undefined
  for (let requests = await page.requests(); requests.at(-1) !== last; requests = await page.requests()) {
    last = requests.at(-1)
    await Promise.all(requests.map((request) => request.response()))
    // An answer may lead to the next question.
    await page.waitForTimeout(500)
  }
}

/** The service forgets the member, whose screen has had all its answers by then. */
export async function endSession(page: Page) {
  await allAnswers(page)
  await page.context().clearCookies()
}

/** Opens a screen above the current one, as the browser's forward button does: the app does not start anew. */
export async function openAbove(page: Page, address: string) {
  await page.waitForFunction(() => history.state)
  await page.evaluate((path) => {
    history.pushState({ depth: history.state.depth + 1, isOpening: true }, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)
  // The app writes a state of its own once the screen is there.
  await page.waitForFunction(() => !history.state.isOpening)
}

/** A notification that the user taps while the app is open. */
export const notify = (page: Page, url: string) =>
  page.evaluate((link) => Reflect.get(globalThis, 'openNotification')({ extra: { url: link } }), url)

/** Waits for the text above the choices, which pushes them down when it comes. */
export const readNotice = (page: Page) =>
  expect.poll(async () => (await page.locator('iframe').last().boundingBox())?.height).toBeGreaterThan(20)

/** The service does what is asked, and its answer is lost. */
export const loseAnswer = (page: Page, path: string) =>
  page.route(
    `**/api/${path}?*`,
    async (route) => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

/**
 * What the user does sends a request, and the app ends before its answer has come. The service has done what was asked,
 * unless it is `late`.
 */
export async function endWhileSending(page: Page, path: string, send: () => Promise<void>, isLate = false) {
  let hold = () => {}
  const isHeld = new Promise<void>((resolve) => {
    hold = resolve
  })
  const address = `**/api/${path}?*`
  await page.route(address, async (route) => {
    if (!isLate) await route.fetch()
    hold()
  })
  await send()
  await isHeld
  // A browser lets a page send once more while it ends.
  await page.evaluate(() => Reflect.set(globalThis, 'fetch', () => new Promise(() => {})))
  await page.reload()
  await page.unroute(address)
}

/** From now on the service's answers at the path have other members. */
export const changeAnswers = (page: Page, path: string, members: object) =>
  page.route(`**/api/${path}?*`, async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    await route.fulfill({ response, json: { ...answer, data: { ...data, ...members } } })
  })

/** The paths, from now on, of the app's requests whose address has the word in it. */
export function requests(page: Page, word: string) {
  const paths: string[] = []
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    if (pathname.includes(word)) paths.push(pathname)
  })
  return paths
}

/** Adds up, from now on, the compressed size of the scripts that a page loads. */
export function weighScripts(page: Page) {
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script')
      sizes.push(response.body().then((code) => gzipSync(code).length))
  })
  return async () => (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
}

/** Scrolls down until the text is in view and at rest. */
export async function scrollTo(page: Page, text: string) {
  const target = inFront(page.getByText(text)).first()
  await page.mouse.move(200, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(target).toBeInViewport({ timeout: 500 })
  }).toPass({ intervals: [0] })
  await target.hover()
}

/** What the video on the page shows. */
export const video = (page: Page) =>
  page.locator('video').evaluate((element: HTMLVideoElement) => ({
    server: /video\d/.exec(element.src)?.[0],
    name: /(\w+)\.webm/.exec(element.src)?.[1],
    second: Math.floor(element.currentTime),
    isPlaying: !element.paused && element.readyState > 2,
  }))

/** Waits until the video plays, and taps so far on the way to its end. */
export async function jumpTo(page: Page, part: number) {
  await expect.poll(() => video(page)).toMatchObject({ isPlaying: true })
  await page.getByLabel('视频').click()
  const { x, y, width, height } = (await page.getByLabel('进度').boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  await page.mouse.click(x + width * part, y + height / 2)
}

/** Answers the file dialog that the tap opens with so many pictures, each large enough for its way to be seen. */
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
