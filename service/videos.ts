import { resolve } from 'node:path'
import fastifyStatic from '@fastify/static'
import type { FastifyInstance } from 'fastify'

/**
 * The sample videos on two servers, so that tests can slow down or stop one of them. `scripts/videos.ts` makes them.
 * They come in parts, as asked for: without that a player can't jump ahead.
 */
export async function videos(server: FastifyInstance) {
  for (const prefix of ['/video1/', '/video2/']) {
    await server.register(fastifyStatic, { root: resolve('service/videos'), prefix, decorateReply: false })
  }
}
