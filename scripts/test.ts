/** Runs all checks of the project. */

import { findBrowser, getBrowserSetupCommands, NO_BROWSER_MESSAGE } from './browser'
import { run, waitForExitCode } from './run'

/** The numbers of passed and failed checks, which are printed in the last line. */
const checkCounts = { passed: 0, failed: 0 }

/**
 * Runs a command as one of the checks. Resolves to true if it succeeds. The command's output is only printed if the
 * command fails, or if a test has failed at first and passed when it was repeated.
 */
async function check(name: string, command: string) {
  const start = performance.now()
  const program = run(command, { stdio: ['ignore', 'pipe', 'pipe'] })
  let output = ''
  for (const stream of [program.stdout, program.stderr]) {
    stream?.setEncoding('utf8').on('data', (text) => {
      output += text
    })
  }
  const isGood = (await waitForExitCode(program)) === 0
  // Test runners print the numbers of tests at the end. Any other command counts as one check.
  const numberOf = (word: string) => Number([...output.matchAll(RegExp(`(\\d+) ${word}`, 'g'))].at(-1)?.[1] ?? 0)
  checkCounts.passed += numberOf('passed') || Number(isGood)
  checkCounts.failed += isGood ? 0 : numberOf('failed') || 1
  console.log(`${isGood ? '✓' : '✗'} ${name}, ${((performance.now() - start) / 1000).toFixed()} s`)
  if (!isGood || numberOf('flaky')) console.log(output)
  return isGood
}

async function prepareBrowser() {
  for (const command of getBrowserSetupCommands()) await check(command, command)
}

const [isBuilt] = await Promise.all([
  check('the app for a browser', 'tsx scripts/build.ts web'),
  check('types', 'tsc --noEmit'),
  check('types of the .web files', 'tsx scripts/comparePlatformTypes.ts'),
  check('lint and format', 'biome check .'),
  check('unit tests', 'jest --ci --silent'),
  check('the app for a phone', 'tsx scripts/build.ts android'),
  check('the page /dev', 'tsx scripts/build.ts kit'),
  check('the Android project', 'tsx scripts/checkAndroidProject.ts'),
  prepareBrowser(),
])

if (isBuilt && findBrowser()) {
  // Tests that pass only when repeated don't fail the run, but are reported as flaky and should be fixed.
  await check('browser tests', 'playwright test --retries=2')
} else {
  checkCounts.failed += 1
  console.log(`✗ browser tests. ${isBuilt ? NO_BROWSER_MESSAGE : 'They need the built app'}`)
}

console.log(`${checkCounts.passed} passed, ${checkCounts.failed} failed`)
process.exitCode = checkCounts.failed ? 1 : 0
