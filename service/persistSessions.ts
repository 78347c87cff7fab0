import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import type { FastifyInstance } from 'fastify'
import type { State } from './state'

/**
 * Saves sessions to a file and restores them at startup, so that developers stay logged in when a code change restarts
 * the sample service. Only works for sample members: new accounts are lost.
 */
export function persistSessions(server: FastifyInstance, state: State, file: string) {
  mkdirSync(dirname(file), { recursive: true })
  const savedSessions: [session: string, clientId: number][] = existsSync(file)
    ? JSON.parse(readFileSync(file, 'utf8'))
    : []
  for (const [session, clientId] of savedSessions)
    if (state.members.has(clientId)) state.sessions.set(session, clientId)

  // Save the sessions after each login and logout. The responses to these requests set the session cookie.
  server.addHook('onSend', async (_request, reply) => {
    if (reply.hasHeader('set-cookie')) writeFileSync(file, JSON.stringify([...state.sessions]))
  })
}
