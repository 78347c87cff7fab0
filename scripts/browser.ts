import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The Chromium that the browser tests use: the one in CHROME_PATH, else the first on PATH. */
export function findBrowser() {
  const path: string = process.env.PATH ?? ''
  const programs = NAMES.flatMap((name) => path.split(delimiter).map((folder) => join(folder, name)))
  return process.env.CHROME_PATH || programs.find((program) => existsSync(program))
}

const isDebianRoot = () => process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')

function hasChineseFont() {
  try {
    return execFileSync('fc-list', [':lang=zh'], { encoding: 'utf8' }) !== ''
  } catch {
    return false
  }
}

/** The command that gets what the browser tests miss on this machine. */
export function missingPackages() {
  if (!isDebianRoot()) return []
  return [...(findBrowser() ? [] : ['chromium']), ...(hasChineseFont() ? [] : ['fonts-noto-cjk'])]
}
