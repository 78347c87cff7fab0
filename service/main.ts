import { existsSync } from 'node:fs'
import { buildServer } from './server'

// The app was built with the settings in these files: the keys have to match.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file)

const port = Number(process.env.PORT ?? 4100)
const { WEB_FOLDER: web = 'build/web', METRO: metro, LOGINS: logins } = process.env
const server = await buildServer({ web, metro, logins })
const address = await server.listen({ port, host: process.env.LISTEN ?? '127.0.0.1' })
console.log(`Panquo: http://localhost:${new URL(address).port}`)

// A change of both the service and the app: a bundler that is cut off while it tells the page tells it nothing more.
if (metro) process.on('SIGTERM', () => setTimeout(process.exit, 500))
