import { existsSync } from 'node:fs'
import { buildServer } from './server'

// The app's build reads its settings from the same files. Keys such as EXPO_PUBLIC_TOKEN_KEY must be the same.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file)

const port = Number(process.env.PORT ?? 4100)
const { WEB_FOLDER: web = 'build/web', METRO: metro, LOGINS: logins } = process.env
const server = await buildServer({ web, metro, logins })
const address = await server.listen({ port, host: process.env.LISTEN ?? '127.0.0.1' })
console.log(`Panquo: http://localhost:${new URL(address).port}`)

// When a change affects the app and the sample service, the restart can interrupt Metro while it sends the update to
// the page through this server, and Metro wouldn't send it again. Exit half a second later to let it finish.
if (metro) process.on('SIGTERM', () => setTimeout(process.exit, 500))
