import multipart from '@fastify/multipart'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { imageSize } from 'image-size'
import { storeFile } from './files'
import type { State } from './state'

const MAX_FILE_BYTES = 100 * 1024 * 1024

/** MIME subtypes of the image types for which the package `image-size` uses another name. */
const mimeSubtypeOverrides: Record<string, string> = { jpg: 'jpeg', svg: 'svg+xml' }

const invalidFileResponse = { code: 1, msg: '无法识别这个文件', data: null }

/** Endpoints for uploading pictures and videos. They respond with the URL of the stored file. */
export async function addUploadRoutes(server: FastifyInstance, { state }: { state: State }) {
  await server.register(multipart, { limits: { fileSize: MAX_FILE_BYTES } })

  const storeUpload = ({ protocol, host }: FastifyRequest, type: string, bytes: Buffer) =>
    `${protocol}://${host}/cdn/${storeFile(state, type, bytes)}`

  for (const host of ['/api', '/api2']) {
    server.post(`${host}/file/uploadImage`, async (request) => {
      const bytes = await (await request.file())?.toBuffer()
      if (!bytes) return invalidFileResponse
      try {
        const { width, height, type = '', orientation = 1 } = imageSize(bytes)
        // Exif orientations from 5 on mean that the photo is stored sideways, so width and height are swapped.
        const size = orientation < 5 ? `${width}X${height}` : `${height}X${width}`
        return {
          code: 0,
          msg: '',
          data: `${storeUpload(request, `image/${mimeSubtypeOverrides[type] ?? type}`, bytes)}?${size}`,
        }
      } catch {
        return invalidFileResponse
      }
    })

    server.post(`${host}/file/uploadVideo`, async (request) => {
      const bytes = await (await request.file())?.toBuffer()
      return bytes
        ? { code: 0, msg: '', data: { link: storeUpload(request, 'video/mp4', bytes) } }
        : invalidFileResponse
    })
  }
}
