import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

/** Debian's package of Chromium without a user interface. It uses a third less CPU time than the full browser. */
const HEADLESS_BROWSER = 'chromium-headless-shell'
const BROWSER_NAMES = [HEADLESS_BROWSER, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/**
 * Returns the path of the Chromium or Chrome for the browser tests: the one in CHROME_PATH, or else the first on the
 * PATH.
 */
export function findBrowser() {
  const path: string = process.env.PATH ?? ''
  const programs = BROWSER_NAMES.flatMap((name) => path.split(delimiter).map((folder) => join(folder, name)))
  return process.env.CHROME_PATH || programs.find((program) => existsSync(program))
}

/**
 * Returns the commands that install the browser and the Chinese font for the browser tests, if they are missing.
 * Returns none unless the script runs as root on Debian.
 */
export function getBrowserSetupCommands() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return []
  const hasFont = spawnSync('dpkg', ['-s', 'fonts-noto-cjk']).status === 0
  const packages = [...(findBrowser() ? [] : [HEADLESS_BROWSER]), ...(hasFont ? [] : ['fonts-noto-cjk'])]
  if (!packages.length) return []
  return ['apt-get update', `apt-get install -y --no-install-recommends ${packages.join(' ')}`]
}

export const NO_BROWSER_MESSAGE = 'This needs Chromium or Chrome on the PATH or in CHROME_PATH'
