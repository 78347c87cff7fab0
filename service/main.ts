import { existsSync } from 'node:fs'
import { buildServer } from './server'

// The service and the app must use the same keys, e.g. EXPO_PUBLIC_TOKEN_KEY. The app's build reads them from these
// files.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file)

const port = Number(process.env.PORT ?? 4100)
const { WEB_FOLDER: web = 'build/web', METRO: metro, LOGINS: logins } = process.env
const server = await buildServer({ webFolder: web, metroUrl: metro, sessionFile: logins })
const address = await server.listen({ port, host: process.env.LISTEN ?? '127.0.0.1' }).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error
  console.error(`Port ${port} is in use. To use another one, set PORT, e.g. "PORT=4200 npm start"`)
  process.exit(1)
})
console.log(`Panquo: http://localhost:${new URL(address).port}`)

// In development, the page gets new code from Metro through this server, and a code change may restart the server at
// the same time. Metro doesn't send the code again, so exit half a second later, when the page has received all of it.
if (metro) process.on('SIGTERM', () => setTimeout(process.exit, 500))
