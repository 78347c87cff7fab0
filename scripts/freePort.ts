import { once } from 'node:events'
import { type AddressInfo, createServer } from 'node:net'

export async function findFreePort() {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  return port
}
