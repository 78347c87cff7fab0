import { existsSync } from 'node:fs'
import { setTimeout } from 'node:timers/promises'
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { startService } from '../scripts/service'
import { logIn } from './page'

/** The sample service behind the app. Each test finds its content as at the start. */
class Service {
  constructor(
    private address: string,
    private context: BrowserContext,
  ) {}

  /** Makes trouble for every request whose address begins with `path`: see service/control.ts. */
  trouble(path: string, kind: { status?: number; code?: number; msg?: string; data?: unknown; delay?: number }) {
    return this.control({ path, ...kind })
  }

  /** Changes what a course costs. */
  price(courseId: number, price: number) {
    return this.control({ courseId, price })
  }

  reset() {
    return this.control({ reset: true })
  }

  /** The codes sent so far: by SMS under the phone's number, in pictures under the picture's name. */
  async codes(): Promise<Record<string, string>> {
    return (await this.report()).codes
  }

  /** What the app has asked for in this test and the service has no answer to. */
  async unanswered(): Promise<string[]> {
    return (await this.report()).unanswered
  }

  /** Logs a member in as an earlier visit would have left it. Call it before the page is opened. */
  logIn(clientId?: number) {
    return logIn(this.context, this.address, clientId)
  }

  private async report() {
    return (await this.context.request.get(`${this.address}/control`)).json()
  }

  private async control(body: object) {
    const answer = await this.context.request.post(`${this.address}/control`, { data: body })
    return answer.json()
  }
}

/**
 * A phone on a train: `LATE=1500 npx playwright test` makes each answer of the service up to so many milliseconds late,
 * `SLOW=5` leaves a fifth of the processor's speed.
 */
async function worsen(page: Page) {
  const { LATE, SLOW } = process.env
  if (SLOW) {
    const session = await page.context().newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: Number(SLOW) })
  }
  if (!LATE) return
  await page.route(/\/api2?\//, async (route) => {
    await setTimeout(Math.random() * Number(LATE))
    // The page may have closed meanwhile. A test's own routes come first.
    await route.fallback().catch(() => {})
  })
}

/**
 * The app in a browser of phone size: `await page.goto('/recipe/1001')` opens a screen.
 * A test fails on every fault of the app, also on one that it catches and tells the console, unless the test provokes
 * such faults: `test('…', { tag: '@faults' }, …)`.
 */
export const test = base.extend<{ service: Service }, { folder: string; address: string }>({
  folder: ['build/web', { scope: 'worker' }],
  address: [
    async ({ folder }, use) => {
      const [, target] = folder.split('/')
      if (!process.env.METRO && !existsSync(folder)) throw new Error(`First run: npx tsx scripts/build.ts ${target}`)
      const { address, stop } = await startService({ WEB_FOLDER: folder })
      await use(address)
      stop()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  service: [
    async ({ address, context }, use) => {
      const service = new Service(address, context)
      await service.reset()
      await use(service)
    },
    { auto: true },
  ],
  page: async ({ page }, use, { tags }) => {
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.stack || String(error)))
    page.on('console', (line) => {
      const isCaught = line.type() === 'error' && /^\w*Error\b/.test(line.text())
      if (isCaught && !tags.includes('@faults')) errors.push(line.text())
    })
    await worsen(page)
    await use(page)
    expect(errors).toEqual([])
  },
})

/** The app with the page of controls, which releases lack: `await page.goto('/dev?section=dialogs')`. */
export const kitTest = test.extend<object, { folder: string }>({ folder: ['build/kit', { scope: 'worker' }] })

export { expect }
