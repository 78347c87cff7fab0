import { readFileSync, rmSync, writeFileSync } from 'node:fs'
import { fingerprintOf } from './fingerprint'
import { exitOf, run } from './run'

/**
 *     tsx scripts/build.ts web|android|kit
 *
 * Builds the app into `build/…`, unless what lies there is made of the same sources. `kit` is the app for a browser
 * with the page of controls, which releases lack.
 */
const OPTIONS = { web: '-p web', android: '-p android', kit: '-p web --dev' }
const SOURCES = [
  ...['app', 'index.ts', 'app.json', 'babel.config.js', 'metro.config.js', 'package-lock.json', '.env', '.env.local'],
  'scripts/build.ts',
]

const target = process.argv[2] as keyof typeof OPTIONS
const folder = `build/${target}`

const sources = fingerprintOf(SOURCES, folder)
if (!sources.isCurrent) {
  rmSync(folder, { recursive: true, force: true })
  const code = await exitOf(run(`expo export ${OPTIONS[target]} --output-dir ${folder}`))
  if (code) process.exit(code)
  if (target === 'web') postponeSharedCode()
  sources.save()
}

/**
 * What several lazy pages share lies in one chunk, which the bundler's page loads at the start.
 * Here it comes with the first of those pages, so that the start does not slow down as pages are added.
 */
function postponeSharedCode() {
  const file = `${folder}/index.html`
  const html = readFileSync(file, 'utf8')
  const postponed = html.replace(
    /<script src="([^"]+__common[^"]+)" defer><\/script>/,
    `<script>
      let load
      Object.defineProperty(window, '__loadBundleAsync', {
        get: () => (chunk) => load('$1').then(() => load(chunk)),
        set: (loader) => { load = loader },
      })
    </script>`,
  )
  if (postponed === html) throw new Error(`${file} names the shared code in another way than before`)
  writeFileSync(file, postponed)
}
