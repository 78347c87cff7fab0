import multipart from '@fastify/multipart'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { imageSize } from 'image-size'
import { keepFile } from './files'
import type { State } from './state'

const LARGEST_FILE = 100 * 1024 * 1024

/** The names of picture types where they differ from those of `image-size`. */
const types: Record<string, string> = { jpg: 'jpeg', svg: 'svg+xml' }

const failure = { code: 1, msg: '无法识别这个文件', data: null }

/** Takes pictures and videos and answers with the address under which they can be seen from then on. */
export async function uploads(server: FastifyInstance, { state }: { state: State }) {
  await server.register(multipart, { limits: { fileSize: LARGEST_FILE } })

  const keep = ({ protocol, host }: FastifyRequest, type: string, bytes: Buffer) =>
    `${protocol}://${host}/cdn/${keepFile(state, type, bytes)}`

  for (const host of ['/api', '/api2']) {
    server.post(`${host}/file/uploadImage`, async (request) => {
      const bytes = await (await request.file())?.toBuffer()
      if (!bytes) return failure
      try {
        const { width, height, type = '' } = imageSize(bytes)
        return { code: 0, msg: '', data: `${keep(request, `image/${types[type] ?? type}`, bytes)}?${width}X${height}` }
      } catch {
        return failure
      }
    })

    server.post(`${host}/file/uploadVideo`, async (request) => {
      const bytes = await (await request.file())?.toBuffer()
      return bytes ? { code: 0, msg: '', data: { link: keep(request, 'video/mp4', bytes) } } : failure
    })
  }
}
