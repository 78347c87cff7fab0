import multipart from '@fastify/multipart'
import type { FastifyInstance } from 'fastify'
import { imageSize } from 'image-size'
import { keepFile } from './files'
import type { State } from './state'

const LARGEST_FILE = 100 * 1024 * 1024

/** Takes pictures and videos and answers with the address under which they can be seen from then on. */
export async function uploads(server: FastifyInstance, { state }: { state: State }) {
  await server.register(multipart, { limits: { fileSize: LARGEST_FILE } })

  for (const host of ['/api', '/api2']) {
    server.post(`${host}/file/uploadImage`, async (request) => {
      const bytes = await (await request.file())?.toBuffer()
      try {
        const { width, height, type } = imageSize(bytes ?? new Uint8Array())
        const address = keepFile(state, `image/${type === 'jpg' ? 'jpeg' : type}`, bytes as Buffer)
        return { code: 0, msg: '', data: `${request.protocol}://${request.host}${address}?${width}X${height}` }
      } catch {
        return { code: 1, msg: '请上传图片文件', data: null }
      }
    })

    server.post(`${host}/file/uploadVideo`, async (request) => {
      const file = await request.file()
      if (!file) return { code: 1, msg: '请上传视频文件', data: null }
      const address = keepFile(state, 'video/mp4', await file.toBuffer())
      return { code: 0, msg: '', data: { link: `${request.protocol}://${request.host}${address}` } }
    })
  }
}
