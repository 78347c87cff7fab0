import { resolve } from 'node:path'
import fastifyStatic from '@fastify/static'
import type { FastifyInstance } from 'fastify'

/**
 * Serves the sample videos under two paths, like the production app's two video servers, so that tests can slow down or
 * stop one of them. The videos are created by `scripts/videos.ts`. Range requests are supported, which players
 * need to seek.
 */
export async function addVideoRoutes(server: FastifyInstance) {
  for (const prefix of ['/video1/', '/video2/']) {
    await server.register(fastifyStatic, { root: resolve('service/videos'), prefix, decorateReply: false })
  }
}
