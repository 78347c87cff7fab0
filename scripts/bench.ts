import { mkdirSync, writeFileSync } from 'node:fs'
import { type CDPSession, chromium, type Page, type Route, type WebSocketRoute } from '@playwright/test'
import { logIn, pushScreen, recordScriptSize } from '../e2e/pageHelpers'
import { findBrowser, getBrowserSetupCommands, NO_BROWSER_MESSAGE } from './browser'
import { run, waitForExitCode } from './run'
import { startSampleService } from './service'

/**
 * Measures the performance of the built app in Chromium, with the sample service. To add a measurement, write a
 * function that opens a page and returns the results by name, and add it to `measures`. `npm run bench recipe` runs
 * only the measurements with "recipe" in their function's name.
 */
const measures = [
  measureStart,
  measureFeedScrolling,
  measureCommunityScrolling,
  measureRoomScrolling,
  measureJumpToEnd,
  measureRecipeOpening,
  measureStepVideoStart,
  measureClosedScreens,
]

const LECTURE_MESSAGE_COUNT = 500
const ROOM_COURSE_ID = 8503
const TEACHER_CLIENT_ID = 14
/** Id of a student who is enrolled in the live lesson. */
const STUDENT_CLIENT_ID = 13

const selectedMeasures = measures.filter(({ name }) => name.toLowerCase().includes(process.argv[2] ?? ''))
for (const command of getBrowserSetupCommands()) await waitForExitCode(run(command, { stdio: 'ignore' }))
if (!findBrowser()) {
  console.error(NO_BROWSER_MESSAGE)
  process.exit(1)
}
const app = await startSampleService()
const browser = await chromium.launch({ executablePath: findBrowser() })
for (const measure of selectedMeasures) {
  for (const [name, figure] of Object.entries(await measure())) console.log(`${name.padEnd(46)}${figure}`)
}
await browser.close()
app.stop()

/** Opens a phone-sized browser page with an empty cache. */
function openPage() {
  return browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true })
}

/**
 * Measures how much code the app loads until the first screen appears, and how long that takes, compared with a minimal
 * app that uses the same libraries.
 */
async function measureStart() {
  const bare = await startSampleService({ WEB_FOLDER: await buildBareApp() })
  const starts = { ours: [] as StartMeasurement[], bare: [] as StartMeasurement[] }
  for (let i = 0; i < 5; i++) {
    starts.ours.push(await measureOneStart(app.address, '本周食单'))
    starts.bare.push(await measureOneStart(bare.address, '首页'))
  }
  bare.stop()

  const compare = (key: keyof StartMeasurement, unit: string) => {
    const [ours, least] = [starts.ours, starts.bare].map((each) => median(each.map((one) => one[key])))
    return `${ours.toFixed()} ${unit}, ${(ours / least).toFixed(2)} times the ${least.toFixed()} ${unit} of a bare app`
  }
  return {
    'Script until the first screen, gzipped': compare('size', 'KB'),
    'Time to the first screen': compare('time', 'ms'),
  }
}

interface StartMeasurement {
  size: number
  time: number
}

async function measureOneStart(address: string, firstText: string): Promise<StartMeasurement> {
  const page = await openPage()
  const weigh = recordScriptSize(page)
  const begin = performance.now()
  await page.goto(address)
  await page.getByText(firstText).first().waitFor()
  const time = performance.now() - begin
  const size = (await weigh()) / 1000
  await page.close()
  return { size, time }
}

function median(values: number[]) {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 2)]
}

async function buildBareApp() {
  const folder = 'build/bare'
  mkdirSync(folder, { recursive: true })
  writeFileSync(`${folder}/index.html`, '<div id="root"></div><script src="/index.js"></script>')
  const build = 'expo export:embed --platform web --dev false --entry-file scripts/bareApp.tsx'
  const code = await waitForExitCode(run(`${build} --bundle-output ${folder}/index.js`, { stdio: 'ignore' }))
  if (code) throw new Error('The bare app could not be built')
  return folder
}

function measureFeedScrolling() {
  return measureScrolling('home feed', '/', 1000, (page) => page.route('**/getIndexSelect*', lengthenFeed))
}

function measureCommunityScrolling() {
  return measureScrolling('community feed', '/show', 1000, (page) => page.route('**/getNewRecipeDish*', lengthenFeed))
}

function measureRoomScrolling() {
  return measureScrolling('live lecture', `/live/room/${ROOM_COURSE_ID}`, LECTURE_MESSAGE_COUNT, async (page) => {
    await logInAsStudent(page)
    await page.routeWebSocket(/live\/teacher/, lengthenLecture)
  })
}

async function logInAsStudent(page: Page) {
  await logIn(page.context(), app.address, STUDENT_CLIENT_ID)
  // Without a response to this request, the live room doesn't show its guide for new students.
  await page.route('**/checkClientIntoCourse*', (route) => route.abort())
}

/**
 * Measures how long it takes to jump from the first to the latest message of a live lecture, with the CPU slowed down
 * to a quarter of its speed.
 */
async function measureJumpToEnd() {
  const times: string[] = []
  for (const count of [300, 3000]) {
    await sendMessages(count)
    const page = await openPage()
    await logInAsStudent(page)
    await page.goto(`${app.address}/live/room/${ROOM_COURSE_ID}`)
    await page.getByText('查看介绍页').waitFor()
    await page.waitForTimeout(1000)
    const session = await page.context().newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    const begin = performance.now()
    await page.getByLabel('到底部').dispatchEvent('click')
    await page.waitForFunction((text) => document.body.textContent?.includes(text), `Card ${count}.`)
    times.push(`${(performance.now() - begin).toFixed()} ms`)
    await page.close()
  }
  return { 'To the end of 300 and 3000 messages': times.join(', ') }
}

/** Logs in as the teacher and sends `count` messages to the live room. */
async function sendMessages(count: number) {
  const page = await openPage()
  await logIn(page.context(), app.address, TEACHER_CLIENT_ID)
  await page.goto(app.address)
  await page.evaluate(
    ({ room, last }) =>
      new Promise<void>((resolve) => {
        const socket = new WebSocket(`${origin.replace('http', 'ws')}/api/live/teacher?educationCourseId=${room}`)
        socket.onopen = () => {
          for (let i = 1; i <= last; i++) socket.send(JSON.stringify({ textType: 1, text: `Card ${i}.` }))
        }
        socket.onmessage = ({ data }) => {
          if (data.includes(`Card ${last}.`)) resolve()
        }
      }),
    { room: ROOM_COURSE_ID, last: count },
  )
  await page.close()
}

/**
 * Measures how smoothly a long list scrolls, at full CPU speed and at a quarter of it. Returns the percentage of late
 * frames, and how many rows are mounted at the end.
 */
async function measureScrolling(name: string, path: string, count: number, prepare: (page: Page) => Promise<unknown>) {
  // A frame that takes more than this many milliseconds is late. That is twice the usual time, and users notice it.
  const lateFrameMs = 34
  const shares: string[] = []
  const mounted: number[] = []
  for (const rate of [1, 4]) {
    const page = await openPage()
    await prepare(page)
    await page.goto(app.address + path)
    await page
      .getByText(/^Card \d+$/)
      .first()
      .waitFor()
    await page.waitForTimeout(1000)
    const session = await page.context().newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate })
    const frames = page.evaluate(recordFrames, 12_000)
    for (let i = 0; i < 20; i++) await flick(page, session)
    const times = await frames
    shares.push(`${((100 * times.filter((time) => time > lateFrameMs).length) / times.length).toFixed(1)} %`)
    mounted.push(await page.getByText(/^Card \d+$/).count())
    await page.close()
  }
  return {
    [`Late frames while the ${name} scrolls`]: shares.join(', '),
    [`Rows mounted of its ${count}`]: mounted.join(', '),
  }
}

async function lengthenFeed(route: Route) {
  const answer = await (await route.fetch()).json()
  const feed = answer.data.content ?? answer.data
  const { data } = feed
  feed.data = Array.from({ length: 1000 }, (_, i) => ({
    ...data[i % data.length],
    contentId: i,
    coverTitle: `Card ${i}`,
    introduce: `Card ${i}`,
  }))
  await route.fulfill({ json: answer })
}

/** Replaces the messages that the server sends to the live room by a long list with messages of all types. */
function lengthenLecture(line: WebSocketRoute) {
  line.connectToServer().onMessage((text) => {
    const frame = JSON.parse(String(text))
    const { message } = frame.data
    message.data = Array.from({ length: LECTURE_MESSAGE_COUNT }, (_, i) => {
      const row = message.data[i % message.data.length]
      return { ...row, educationCourseTeacherMessageId: i + 1, text: row.textType === 1 ? `Card ${i}` : row.text }
    })
    message.count = LECTURE_MESSAGE_COUNT
    line.send(JSON.stringify(frame))
  })
}

/** Records frames for `duration` milliseconds. Resolves to the time that each frame took, in milliseconds. */
async function recordFrames(duration: number) {
  const times: number[] = []
  const begin = performance.now()
  for (let last = begin; last - begin < duration; ) {
    const now = await new Promise<number>(requestAnimationFrame)
    times.push(now - last)
    last = now
  }
  return times
}

async function flick(page: Page, session: CDPSession) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', { x: 195, y: 700 })
  for (let y = 660; y > 200; y -= 40) {
    await touch('touchMove', { x: 195, y })
    await page.waitForTimeout(12)
  }
  await touch('touchEnd')
  await page.waitForTimeout(150)
}

/**
 * Measures the time from a tap in the feed until the recipe appears. This includes loading the code of the recipe page.
 */
async function measureRecipeOpening() {
  const times: number[] = []
  for (let i = 0; i < 5; i++) {
    const page = await openPage()
    await page.goto(app.address)
    const card = page.getByText('原味戚风')
    await card.scrollIntoViewIfNeeded()
    await page.waitForTimeout(500)
    const begin = performance.now()
    await card.dispatchEvent('click')
    // `waitForFunction` checks at every frame, `waitFor` less often.
    await page.waitForFunction(() => document.body.textContent?.includes('食材用料'))
    times.push(performance.now() - begin)
    await page.close()
  }
  return { 'From a tap in the feed to the recipe': `${median(times).toFixed()} ms` }
}

/** Measures the time from a tap on a step of a course until its video plays. */
async function measureStepVideoStart() {
  const page = await openPage()
  await logIn(page.context(), app.address)
  await page.goto(`${app.address}/learn?contentId=8511`)
  await page.getByRole('tab', { name: '制作' }).click()
  const times: number[] = []
  for (const name of ['入模', '混合', '出炉之后', '看懂每个阶段的状态', '入模']) {
    await page.waitForTimeout(1000)
    const step = page.getByRole('tab', { name })
    const former = await page.locator('video').getAttribute('src')
    const begin = performance.now()
    await step.dispatchEvent('click')
    await page.waitForFunction((address) => {
      const video = document.querySelector('video')
      return video && video.src !== address && !video.paused && video.currentTime > 0
    }, former)
    times.push(performance.now() - begin)
  }
  await page.close()
  return { 'From a tap on a step to its video': `${median(times).toFixed()} ms` }
}

/** Measures how much memory is still in use after screens have been opened and closed. */
async function measureClosedScreens() {
  const page = await openPage()
  await page.goto(app.address)
  await page.getByText('本周食单').waitFor()
  // The first screens fill caches, which are not counted.
  await openAndCloseScreens(page, 15)
  const before = await measureUsedMemory(page)
  await openAndCloseScreens(page, 50)
  const kept = (await measureUsedMemory(page)) - before
  await page.close()
  return { 'Memory kept by 50 closed screens': `${(kept / 1e6).toFixed(1)} MB` }
}

async function openAndCloseScreens(page: Page, count: number) {
  for (let i = 0; i < count; i++) {
    await pushScreen(page, '/recipe/1001')
    await page.waitForTimeout(300)
    await page.goBack()
    await page.waitForURL(app.address)
  }
}

async function measureUsedMemory(page: Page) {
  await page.waitForTimeout(500)
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  await session.detach()
  return usedSize
}
