import { browserSetup, findBrowser, NO_BROWSER } from './browser'
import { exitOf, run } from './run'

/** Runs every check of the project. The last line tells how many have passed and failed. */
const total = { passed: 0, failed: 0 }

/** Resolves to whether all is well. What a program printed is shown when it, or the first try of a test, has failed. */
async function check(name: string, command: string) {
  const start = performance.now()
  const program = run(command, { stdio: ['ignore', 'pipe', 'pipe'] })
  let output = ''
  for (const stream of [program.stdout, program.stderr]) {
    stream?.setEncoding('utf8').on('data', (text) => {
      output += text
    })
  }
  const isGood = (await exitOf(program)) === 0
  // Test runners close with their numbers of tests; any other program is one check.
  const numberOf = (word: string) => Number([...output.matchAll(RegExp(`(\\d+) ${word}`, 'g'))].at(-1)?.[1] ?? 0)
  total.passed += numberOf('passed') || Number(isGood)
  total.failed += isGood ? 0 : numberOf('failed') || 1
  console.log(`${isGood ? '✓' : '✗'} ${name}, ${((performance.now() - start) / 1000).toFixed()} s`)
  if (!isGood || numberOf('flaky')) console.log(output)
  return isGood
}

async function prepareBrowser() {
  for (const command of browserSetup()) await check(command, command)
}

const [isBuilt] = await Promise.all([
  check('the app for a browser', 'tsx scripts/build.ts web'),
  check('types', 'tsc --noEmit'),
  check('types of the browser’s platform', 'tsx scripts/twins.ts'),
  check('lint and format', 'biome check .'),
  check('unit tests', 'jest --ci --silent'),
  check('the app for a phone', 'tsx scripts/build.ts android'),
  check('the page of controls', 'tsx scripts/build.ts kit'),
  prepareBrowser(),
])

if (isBuilt && findBrowser()) {
  // What takes another try is shown, and is to be mended all the same.
  await check('browser tests', 'playwright test --retries=2')
} else {
  total.failed += 1
  console.log(`✗ browser tests. ${isBuilt ? NO_BROWSER : 'They need the built app'}`)
}

console.log(`${total.passed} passed, ${total.failed} failed`)
process.exitCode = total.failed ? 1 : 0
