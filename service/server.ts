import { existsSync } from 'node:fs'
import { connect } from 'node:net'
import { resolve } from 'node:path'
import fastifyStatic from '@fastify/static'
import fastify, { type FastifyInstance } from 'fastify'
import { api } from './api'
import { control } from './control'
import { readFields } from './fields'
import { pictures } from './pictures/pictures'
import { createState } from './state'
import { uploads } from './uploads'

interface Options {
  /** The folder of the built app. */
  web: string
  /** The address of a running Metro, which then serves the app in place of the folder. */
  metro?: string
}

export async function buildServer({ web, metro }: Options) {
  const state = createState()
  const server = fastify({ routerOptions: { querystringParser: readFields } })
  server.setErrorHandler((error, _request, reply) => {
    console.error(error)
    return reply.send(error)
  })
  control(server, state)
  await server.register(api, { state })
  await server.register(uploads, { state })
  await server.register(pictures, { state })
  if (metro) serveMetro(server, metro)
  else if (existsSync(web)) await serveFolder(server, web)
  return server
}

/** Every address that is not a file opens the app, which finds the screen by itself. */
async function serveFolder(server: FastifyInstance, folder: string) {
  await server.register(fastifyStatic, { root: resolve(folder) })
  server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'))
}

function serveMetro(server: FastifyInstance, metro: string) {
  server.setNotFoundHandler(async (request, reply) => {
    const isFile = /\.\w+(\?|$)/.test(request.url) || request.headers.accept?.includes('text/html') === false
    const answer = await fetch(metro + (isFile ? request.url : '/'))
    reply.code(answer.status).type(answer.headers.get('content-type') ?? 'text/plain')
    return reply.send(Buffer.from(await answer.arrayBuffer()))
  })
  // Live reload speaks over websockets: without them Metro's client reloads the page at every lazy import.
  server.server.on('upgrade', (request, socket, head) => {
    if (!/^\/(hot|message)\b/.test(request.url ?? '')) return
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
  })
}
