import { existsSync } from 'node:fs'
import { setTimeout } from 'node:timers/promises'
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { startSampleService } from '../scripts/service'
import { logIn } from './pageHelpers'

/** Controls the sample service that the app talks to. Its data and responses are reset before each test. */
class SampleService {
  constructor(
    private address: string,
    private context: BrowserContext,
  ) {}

  /**
   * Changes the responses to all requests whose URL path begins with `path`: `status` sets an HTTP status, `code` and
   * `msg` an error, `data` other data, and `delay` delays the response by milliseconds. `{}` restores the normal
   * responses. See service/control.ts.
   */
  overrideResponse(
    path: string,
    kind: { status?: number; code?: number; msg?: string; data?: unknown; delay?: number },
  ) {
    return this.sendCommand({ path, ...kind })
  }

  /** Changes the price of a course, in yuan. */
  setCoursePrice(courseId: number, price: number) {
    return this.sendCommand({ courseId, price })
  }

  reset() {
    return this.sendCommand({ reset: true })
  }

  /**
   * Returns the verification codes that were sent since the test began: SMS codes by phone number, and captcha texts by
   * the name of the image.
   */
  async getVerificationCodes(): Promise<Record<string, string>> {
    return (await this.getStatus()).codes
  }

  /** Returns the endpoints that the app has requested in this test, but that the sample service doesn't implement. */
  async getMissingEndpoints(): Promise<string[]> {
    return (await this.getStatus()).unanswered
  }

  /** Logs a member in as if they had logged in on an earlier visit. Call this before opening the page. */
  logIn(clientId?: number) {
    return logIn(this.context, this.address, clientId)
  }

  private async getStatus() {
    return (await this.context.request.get(`${this.address}/control`)).json()
  }

  private async sendCommand(body: object) {
    const answer = await this.context.request.post(`${this.address}/control`, { data: body })
    return answer.json()
  }
}

/**
 * Simulates a slow connection or a slow phone: `LATE=1500 npx playwright test` delays each response by up to 1500 ms,
 * `SLOW=5` makes the processor five times slower.
 */
async function simulateSlowPhone(page: Page) {
  const { LATE, SLOW } = process.env
  if (SLOW) {
    const session = await page.context().newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: Number(SLOW) })
  }
  if (!LATE) return
  await page.route(/\/api2?\//, async (route) => {
    await setTimeout(Math.random() * Number(LATE))
    // Ignore the error if the page was closed during the delay.
    await route.fallback().catch(() => {})
  })
}

/**
 * Runs a test with the app in a phone-sized browser: `await page.goto('/recipe/1001')` opens a screen.
 * The test fails if the app throws an error, or catches one and logs it with console.error. Tag tests that cause such
 * logged errors on purpose: `test('…', { tag: '@faults' }, …)`.
 */
export const test = base.extend<{ service: SampleService }, { folder: string; address: string }>({
  folder: ['build/web', { scope: 'worker' }],
  address: [
    async ({ folder }, use) => {
      const [, target] = folder.split('/')
      if (!process.env.METRO && !existsSync(folder)) throw new Error(`First run: npx tsx scripts/build.ts ${target}`)
      const { address, stop } = await startSampleService({ WEB_FOLDER: folder })
      await use(address)
      stop()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  service: [
    async ({ address, context }, use) => {
      const service = new SampleService(address, context)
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
    await simulateSlowPhone(page)
    await use(page)
    expect(errors).toEqual([])
  },
})

/**
 * Like `test`, but with a build that contains the page `/dev`, which shows the app's UI components. Releases don't have
 * it. Example: `await page.goto('/dev?section=dialogs')`.
 */
export const devPageTest = test.extend<object, { folder: string }>({ folder: ['build/kit', { scope: 'worker' }] })

export { expect }
