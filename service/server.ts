import { EventEmitter } from 'node:events'
import { existsSync } from 'node:fs'
import type { IncomingMessage } from 'node:http'
import { connect } from 'node:net'
import { resolve } from 'node:path'
import type { Duplex } from 'node:stream'
import fastifyStatic from '@fastify/static'
import websocket from '@fastify/websocket'
import fastify, { type FastifyInstance } from 'fastify'
import { addApiRoutes, getSessionId } from './api'
import { ApiCall } from './apiCall'
import { addControlEndpoint } from './control'
import { parseFields, type RequestFields } from './fields'
import { addPaymentRoutes } from './payments'
import { persistSessions } from './persistSessions'
import { addPictureRoutes } from './pictures/pictures'
import { acceptAssistantInvitation } from './shared/staff'
import { createState, type State } from './state'
import { addUploadRoutes } from './uploads'
import { addVideoRoutes } from './videos'

interface ServerOptions {
  /** Folder with the web build of the app. */
  webFolder: string
  /** URL of a running Metro bundler. If it's set, Metro serves the app, and the web build isn't used. */
  metroUrl?: string
  /** File in which sessions are saved, to stay logged in after a restart. */
  sessionFile?: string
}

/**
 * Guests who open an invitation link must log in within this time to accept the invitation. Otherwise they have to open
 * the link again.
 */
const INVITATION_COOKIE_MINUTES = 30

/** Websocket paths that a development build uses for hot reloading. */
const METRO_SOCKET_PATHS = ['/hot', '/message']

export async function buildServer({ webFolder, metroUrl, sessionFile }: ServerOptions) {
  const state = createState()
  const server = fastify({ routerOptions: { querystringParser: parseFields } })
  server.setErrorHandler((error, _request, reply) => {
    console.error(error)
    return reply.send(error)
  })
  addControlEndpoint(server, state)
  handleAssistantInvitations(server, state)
  if (sessionFile) persistSessions(server, state, sessionFile)
  await server.register(websocket, metroUrl ? { options: { server: forwardMetroSockets(server, metroUrl) } } : {})
  await server.register(addApiRoutes, { state })
  await server.register(addUploadRoutes, { state })
  await server.register(addPaymentRoutes, { state })
  await server.register(addPictureRoutes, { state })
  await server.register(addVideoRoutes)
  if (metroUrl) proxyMetro(server, metroUrl)
  else if (existsSync(webFolder)) await serveWebBuild(server, webFolder)
  return server
}

/**
 * Makes users assistants of a live lesson when they open an invitation link: the lesson's link with an `inviteToken`.
 * For guests, the token is kept in a cookie until they log in.
 */
function handleAssistantInvitations(server: FastifyInstance, state: State) {
  server.addHook('onRequest', async (request, reply) => {
    const { cookie = '', 'sec-fetch-dest': purpose = 'document' } = request.headers
    const pendingToken = /invitation=([\w-]+)/.exec(cookie)?.[1]
    // Ignore requests for images and frames: somebody could post an image with this link, and everyone who sees it
    // would accept the invitation.
    const openedToken = purpose === 'document' ? (request.query as RequestFields).inviteToken : undefined
    const inviteToken = openedToken ?? pendingToken
    if (!inviteToken) return
    const call = new ApiCall(state, { inviteToken }, getSessionId(request))
    const setInvitationCookie = (token: string, seconds: number) =>
      reply.header('set-cookie', `invitation=${token}; Max-Age=${seconds}; Path=/; HttpOnly; SameSite=Lax`)
    if (call.visitor) {
      acceptAssistantInvitation(call)
      if (pendingToken) setInvitationCookie('', 0)
    } else if (inviteToken !== pendingToken) {
      setInvitationCookie(encodeURIComponent(call.text('inviteToken')), INVITATION_COOKIE_MINUTES * 60)
    }
  })
}

/** All paths that aren't files get index.html, and the app's router opens the right screen. */
async function serveWebBuild(server: FastifyInstance, folder: string) {
  await server.register(fastifyStatic, { root: resolve(folder) })
  server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'))
  // Accept Metro's websockets without using them: a development build that can't connect to a bundler reloads the page
  // at every lazy import.
  for (const path of METRO_SOCKET_PATHS) server.get(path, { websocket: true }, () => {})
}

/** Reloads the page when the sample service has restarted, since the page has lost its connection to Metro by then. */
const RELOAD_AFTER_RESTART_SCRIPT = `<script>
  const reload = () => fetch('/control').then(() => location.reload(), () => setTimeout(reload, 500))
  new WebSocket('ws://' + location.host + '/message').onclose = reload
</script>`

function proxyMetro(server: FastifyInstance, metro: string) {
  server.setNotFoundHandler(async (request, reply) => {
    const isFile = /\.\w+(\?|$)/.test(request.url) || request.headers.accept?.includes('text/html') === false
    const answer = await fetch(metro + (isFile ? request.url : '/'))
    reply.code(answer.status).type(answer.headers.get('content-type') ?? 'text/plain')
    return reply.send(
      isFile ? Buffer.from(await answer.arrayBuffer()) : (await answer.text()) + RELOAD_AFTER_RESTART_SCRIPT,
    )
  })
}

/**
 * Forwards the websockets for hot reloading to Metro. Returns an emitter with the `upgrade` events of all other
 * websockets, which the sample service handles itself.
 */
function forwardMetroSockets(server: FastifyInstance, metro: string) {
  const otherUpgrades = new EventEmitter()
  server.server.on('upgrade', (request, socket, head) => {
    const { origin, host } = request.headers
    const isForMetro = METRO_SOCKET_PATHS.some((path) => request.url?.startsWith(path))
    if (!isForMetro) otherUpgrades.emit('upgrade', request, socket, head)
    // Connect only this server's own pages. Metro itself accepts any website, which could then read the source code.
    else if (origin === `http://${host}`) forwardSocket(metro, request, socket, head)
    else socket.destroy()
  })
  return otherUpgrades
}

function forwardSocket(metro: string, request: IncomingMessage, socket: Duplex, head: Buffer) {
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
