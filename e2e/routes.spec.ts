import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { expect, test } from './app'
import { openAbove } from './page'

const areas = readdirSync('app/view/pages').map((area) => `app/view/pages/${area}/routes.ts`)
const tables = ['app/view/routers.ts', ...areas.filter((table) => existsSync(table))]

/** What the sample service knows, by the address before "(:num)"; anything else gets a recipe's id. */
const ids: Record<string, number> = {
  answer: 6001,
  article: 7001,
  client: 12,
  'collect/video': 4801,
  collection: 9001,
  dish: 3001,
  'live/lesson': 8001,
  question: 5001,
  video: 4901,
}

function addressOf(pattern: string) {
  const id = ids[pattern.split('/(:num)')[0]] ?? 1001
  return `/${pattern.replace('(:num)', String(id)).replace('(:any)', encodeURIComponent('蛋糕'))}`
}

/** The keys of a route table. `index`, the tabs, is what lies below every screen. */
function patternsIn(table: string) {
  const keys = readFileSync(table, 'utf8').matchAll(/^ {2}(?:'(.+?)'|(\w+)): /gm)
  return Array.from(keys, ([, quoted, plain]) => quoted ?? plain).filter((key) => key !== 'index')
}

for (const table of tables) {
  test(`every screen in ${table} opens and closes`, async ({ page, service }) => {
    test.slow()
    await service.logIn()
    await page.goto('/')
    await expect(page.getByRole('tab')).toHaveCount(4)
    for (const pattern of patternsIn(table)) {
      await test.step(pattern, async () => {
        await openAbove(page, addressOf(pattern))
        // Time to slide in, ask the service and draw the answer.
        await page.waitForTimeout(300)
        await expect(page.getByText('抱歉，页面无法访问')).toHaveCount(0)
        await page.goBack()
        await page.waitForURL('/')
      })
    }
  })
}
