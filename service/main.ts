import { existsSync } from 'node:fs'
import { buildServer } from './server'

// The app's build reads the same files: both need the same keys, e.g. EXPO_PUBLIC_TOKEN_KEY.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file)

const port = Number(process.env.PORT ?? 4100)
const { WEB_FOLDER: web = 'build/web', METRO: metro, LOGINS: logins } = process.env
const server = await buildServer({ webFolder: web, metroUrl: metro, sessionFile: logins })
const address = await server.listen({ port, host: process.env.LISTEN ?? '127.0.0.1' })
console.log(`Panquo: http://localhost:${new URL(address).port}`)

// In development, a code change can restart this server while Metro is still sending the new code to the page through
// it. Metro doesn't send it again, so exit half a second later to let it finish.
if (metro) process.on('SIGTERM', () => setTimeout(process.exit, 500))
