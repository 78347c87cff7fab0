/**
 * Checks that the browser version of each file in app/platform (`x.web.ts`) exports the same types as the phone version
 * (`x.ts`). The compiler only sees the phone version when other files import `x`, so this script creates a file that
 * compares the two.
 */

import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { run, waitForExitCode } from './run'

const OUTPUT_FOLDER = 'build/platform-types'

const platformFileNames = readdirSync('app/platform').map((file) => file.replace(/\.tsx?$/, ''))
const typeComparisons = platformFileNames
  .filter((name) => platformFileNames.includes(`${name}.web`))
  .map((name) => {
    const [phone, browser] = [name, `${name}.web`].map((file) => `typeof import('@/platform/${file}')`)
    return `export const ${name}: ${phone} = {} as ${browser}`
  })
mkdirSync(OUTPUT_FOLDER, { recursive: true })
writeFileSync(`${OUTPUT_FOLDER}/compare.ts`, typeComparisons.join('\n'))
writeFileSync(`${OUTPUT_FOLDER}/tsconfig.json`, JSON.stringify({ extends: '../../tsconfig.json', include: ['.'] }))
process.exitCode = await waitForExitCode(run(`tsc -p ${OUTPUT_FOLDER}`))
