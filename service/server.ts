import { existsSync } from 'node:fs'
import { resolve } from 'node:path'
import fastifyStatic from '@fastify/static'
import fastify from 'fastify'

interface Options {
  /** The folder of the built app. */
  web: string
  /** The address of a running Metro, which then serves the app in place of the folder. */
  metro?: string
}

export async function buildServer({ web, metro }: Options) {
  const server = fastify()
  for (const prefix of ['/api', '/api2']) {
    server.all(`${prefix}/*`, async () => ({ code: 0, msg: '', data: {} }))
  }
  if (metro) {
    server.setNotFoundHandler(async (request, reply) => {
      const isFile = /\.\w+(\?|$)/.test(request.url) || request.headers.accept?.includes('text/html') === false
      const answer = await fetch(metro + (isFile ? request.url : '/'))
      reply.code(answer.status).type(answer.headers.get('content-type') ?? 'text/plain')
      return reply.send(Buffer.from(await answer.arrayBuffer()))
    })
  } else if (existsSync(web)) {
    await server.register(fastifyStatic, { root: resolve(web) })
    server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'))
  }
  return server
}
