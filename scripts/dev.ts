import { setTimeout } from 'node:timers/promises'
import { freePort } from './freePort'
import { exitOf, run } from './run'

/** The sample service in front of a bundler that builds on each request and tells the page what has changed. */
const port = await freePort()
const metro = `http://localhost:${port}`
const programs = [run(`expo start --localhost --port ${port}`)]

while (!(await fetch(metro).catch(() => false))) await setTimeout(200)
programs.push(run('tsx service/main.ts', { env: { METRO: metro } }))

await Promise.race(programs.map(exitOf))
for (const program of programs) program.kill()
