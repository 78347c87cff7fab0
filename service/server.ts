import { EventEmitter } from 'node:events'
import { existsSync } from 'node:fs'
import type { IncomingMessage } from 'node:http'
import { connect } from 'node:net'
import { resolve } from 'node:path'
import type { Duplex } from 'node:stream'
import fastifyStatic from '@fastify/static'
import websocket from '@fastify/websocket'
import fastify, { type FastifyInstance } from 'fastify'
import { api, sessionOf } from './api'
import { Call } from './call'
import { control } from './control'
import { type Fields, readFields } from './fields'
import { keepLogins } from './keepLogins'
import { payments } from './payments'
import { pictures } from './pictures/pictures'
import { acceptInvitation } from './shared/staff'
import { createState, type State } from './state'
import { uploads } from './uploads'
import { videos } from './videos'

interface Options {
  /** The folder of the built app. */
  web: string
  /** The address of a running Metro, which then serves the app in place of the folder. */
  metro?: string
  /** The file in which logins outlast a restart. */
  logins?: string
}

/** Who logs in later has to open the link again. */
const LOGIN_MINUTES = 30

/** What a development build talks to its bundler about. */
const METRO_SOCKETS = ['/hot', '/message']

export async function buildServer({ web, metro, logins }: Options) {
  const state = createState()
  const server = fastify({ routerOptions: { querystringParser: readFields } })
  server.setErrorHandler((error, _request, reply) => {
    console.error(error)
    return reply.send(error)
  })
  control(server, state)
  acceptInvitations(server, state)
  if (logins) keepLogins(server, state, logins)
  await server.register(websocket, metro ? { options: { server: shareSockets(server, metro) } } : {})
  await server.register(api, { state })
  await server.register(uploads, { state })
  await server.register(payments, { state })
  await server.register(pictures, { state })
  await server.register(videos)
  if (metro) serveMetro(server, metro)
  else if (existsSync(web)) await serveFolder(server, web)
  return server
}

/**
 * The app itself knows nothing of invitations: the service sees them when their link is opened. A guest's waits in a
 * cookie for the login.
 */
function acceptInvitations(server: FastifyInstance, state: State) {
  server.addHook('onRequest', async (request, reply) => {
    const { cookie = '', 'sec-fetch-dest': purpose = 'document' } = request.headers
    const waiting = /invitation=([\w-]+)/.exec(cookie)?.[1]
    // Who only sees a picture with such an address has opened nothing.
    const opened = purpose === 'document' ? (request.query as Fields).inviteToken : undefined
    const inviteToken = opened ?? waiting
    if (!inviteToken) return
    const call = new Call(state, { inviteToken }, sessionOf(request))
    const keep = (token: string, seconds: number) =>
      reply.header('set-cookie', `invitation=${token}; Max-Age=${seconds}; Path=/; HttpOnly; SameSite=Lax`)
    if (call.visitor) {
      acceptInvitation(call)
      if (waiting) keep('', 0)
    } else if (inviteToken !== waiting) {
      keep(encodeURIComponent(call.text('inviteToken')), LOGIN_MINUTES * 60)
    }
  })
}

/** Every address that is not a file opens the app, which finds the screen by itself. */
async function serveFolder(server: FastifyInstance, folder: string) {
  await server.register(fastifyStatic, { root: resolve(folder) })
  server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'))
  // Nothing changes here, but a development build that finds no bundler loads the page anew at every lazy import.
  for (const path of METRO_SOCKETS) server.get(path, { websocket: true }, () => {})
}

/** A change of the service starts it anew, which cuts the page off from Metro: the page loads again. */
const FOLLOW_RESTARTS = `<script>
  const reload = () => fetch('/control').then(() => location.reload(), () => setTimeout(reload, 500))
  new WebSocket('ws://' + location.host + '/message').onclose = reload
</script>`

function serveMetro(server: FastifyInstance, metro: string) {
  server.setNotFoundHandler(async (request, reply) => {
    const isFile = /\.\w+(\?|$)/.test(request.url) || request.headers.accept?.includes('text/html') === false
    const answer = await fetch(metro + (isFile ? request.url : '/'))
    reply.code(answer.status).type(answer.headers.get('content-type') ?? 'text/plain')
    return reply.send(isFile ? Buffer.from(await answer.arrayBuffer()) : (await answer.text()) + FOLLOW_RESTARTS)
  })
}

/** Passes Metro's websockets on to it. All others reach the service through the emitter that this gives. */
function shareSockets(server: FastifyInstance, metro: string) {
  const others = new EventEmitter()
  server.server.on('upgrade', (request, socket, head) => {
    const { origin, host } = request.headers
    const isForMetro = METRO_SOCKETS.some((path) => request.url?.startsWith(path))
    if (!isForMetro) others.emit('upgrade', request, socket, head)
    // Metro itself would tell the code to a page from anywhere.
    else if (origin === `http://${host}`) forward(metro, request, socket, head)
    else socket.destroy()
  })
  return others
}

function forward(metro: string, request: IncomingMessage, socket: Duplex, head: Buffer) {
  const { hostname, port, host } = new URL(metro)
  const target = connect(Number(port), hostname, () => {
    const headers = Object.entries({ ...request.headers, host, origin: metro }).map(
      ([name, value]) => `${name}: ${value}`,
    )
    target.write(`GET ${request.url} HTTP/1.1\r\n${headers.join('\r\n')}\r\n\r\n`)
    target.write(head)
    target.pipe(socket).pipe(target)
  })
  for (const end of [target, socket]) {
    end.on('error', () => {
      target.destroy()
      socket.destroy()
    })
  }
}
