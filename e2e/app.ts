import { type BrowserContext, test as base, expect } from '@playwright/test'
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
 * The app in a browser of phone size: `await page.goto('/recipe/1001')` opens a screen.
 * A test fails when the app leaves an error uncaught.
 */
export const test = base.extend<{ service: Service }, { folder: string; address: string }>({
  folder: ['build/web', { scope: 'worker' }],
  address: [
    async ({ folder }, use) => {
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
  page: async ({ page }, use) => {
    const errors: string[] = []
    page.on('pageerror', (error) => {
      // Refusals of the service end as uncaught errors, and the app shows them.
      if (error.name !== 'BUSINESS') errors.push(error.stack || String(error))
    })
    await use(page)
    expect(errors).toEqual([])
  },
})

/** The app with the page that shows every control, which releases lack: `await page.goto('/dev?section=dialogs')`. */
export const kitTest = test.extend<object, { folder: string }>({ folder: ['build/kit', { scope: 'worker' }] })

export { expect }
