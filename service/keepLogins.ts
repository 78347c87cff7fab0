import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import type { FastifyInstance } from 'fastify'
import type { State } from './state'

/** Keeps the logins of the sample members in a file: each change of the service's code starts it anew. */
export function keepLogins(server: FastifyInstance, state: State, file: string) {
  mkdirSync(dirname(file), { recursive: true })
  const kept: [session: string, clientId: number][] = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : []
  for (const [session, clientId] of kept) if (state.members.has(clientId)) state.sessions.set(session, clientId)

  // Who logs in or out gets a cookie.
  server.addHook('onSend', async (_request, reply) => {
    if (reply.hasHeader('set-cookie')) writeFileSync(file, JSON.stringify([...state.sessions]))
  })
}
