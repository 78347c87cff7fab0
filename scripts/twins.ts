import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { exitOf, run } from './run'

/**
 * Checks that the browser's form of each file in app/platform has the types of the phone's form. The compiler knows
 * only the phone's forms by itself, so it is given a file that compares the two.
 */
const FOLDER = 'build/twins'

const names = readdirSync('app/platform').map((file) => file.replace(/\.tsx?$/, ''))
const comparisons = names
  .filter((name) => names.includes(`${name}.web`))
  .map((name) => {
    const [phone, browser] = [name, `${name}.web`].map((file) => `typeof import('@/platform/${file}')`)
    return `export const ${name}: ${phone} = {} as ${browser}`
  })
mkdirSync(FOLDER, { recursive: true })
writeFileSync(`${FOLDER}/twins.ts`, comparisons.join('\n'))
writeFileSync(`${FOLDER}/tsconfig.json`, JSON.stringify({ extends: '../../tsconfig.json', include: ['.'] }))
process.exitCode = await exitOf(run(`tsc -p ${FOLDER}`))
