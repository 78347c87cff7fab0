import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

/** Debian's Chromium without windows. It needs a third less of the processor. */
const HEADLESS = 'chromium-headless-shell'
const NAMES = [HEADLESS, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The Chromium that the browser tests use: the one in CHROME_PATH, else the first on PATH. */
export function findBrowser() {
  const path: string = process.env.PATH ?? ''
  const programs = NAMES.flatMap((name) => path.split(delimiter).map((folder) => join(folder, name)))
  return process.env.CHROME_PATH || programs.find((program) => existsSync(program))
}

/** The commands that install what the browser tests miss, where we may install it. */
export function browserSetup() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return []
  const hasFont = spawnSync('dpkg', ['-s', 'fonts-noto-cjk']).status === 0
  const packages = [...(findBrowser() ? [] : [HEADLESS]), ...(hasFont ? [] : ['fonts-noto-cjk'])]
  if (!packages.length) return []
  return ['apt-get update', `apt-get install -y --no-install-recommends ${packages.join(' ')}`]
}

export const NO_BROWSER = 'This needs Chromium or Chrome on the PATH or in CHROME_PATH'
