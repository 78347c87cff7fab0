import { buildServer } from './server'

const port = Number(process.env.PORT ?? 4100)
const server = await buildServer({ web: process.env.WEB_FOLDER ?? 'build/web', metro: process.env.METRO })
await server.listen({ port, host: process.env.LISTEN ?? '127.0.0.1' })
console.log(`Panquo: http://localhost:${port}`)
