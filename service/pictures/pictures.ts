import type { FastifyInstance, FastifyReply } from 'fastify'
import type { State } from '../state'
import { drawPicture } from './draw'
import { renderToWebp } from './render'

const REQUESTED_SIZE_PATTERN = /imageView2\/\d\/w\/(\d+)(?:\/h\/(\d+))?/

/** Returns the capture groups as numbers, the first one at index 1. Groups without a number are undefined. */
const matchNumbers = (pattern: RegExp, text: string) =>
  (pattern.exec(text) ?? []).map((part) => Number(part) || undefined)

/**
 * Sends a file, or only the requested range of it. Video players need range requests to seek, and some don't play
 * videos at all without them.
 */
function sendFile(reply: FastifyReply, bytes: Buffer, range = '') {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? []
  const start = Number(first)
  const part = bytes.subarray(start, last ? Number(last) + 1 : undefined)
  if (!first || !part.length) return reply.send(bytes)
  reply.code(206).header('content-range', `bytes ${start}-${start + part.length - 1}/${bytes.length}`)
  return reply.send(part)
}

/**
 * Serves uploaded files and generated pictures like the production server's CDN. A URL ends in the picture's full size
 * ("?750X1000"), optionally followed by the requested size ("&imageView2/1/w/432/h/576", or only a width). A signature
 * at the end is ignored.
 */
export async function addPictureRoutes(server: FastifyInstance, { state }: { state: State }) {
  server.get<{ Params: { name: string } }>('/cdn/:name', async ({ params, url, headers }, reply) => {
    // Uploaded SVG files can contain scripts, which would run with access to the app's session. `sandbox` disables
    // them.
    reply.headers({ 'cache-control': 'public, max-age=86400', 'content-security-policy': 'sandbox' })
    const file = state.files.get(params.name)
    if (file) return sendFile(reply.type(file.type), file.bytes, headers.range)

    const [, fullWidth = 750, fullHeight = 750] = matchNumbers(/\?(\d+)x(\d+)/i, url)
    const [, width = fullWidth, height = (width * fullHeight) / fullWidth] = matchNumbers(REQUESTED_SIZE_PATTERN, url)
    // Draw the picture with the requested aspect ratio: cropping it would cut off the ingredients beside a cake.
    const drawnHeight = (fullWidth * height) / width
    const drawing = drawPicture(params.name, fullWidth, drawnHeight)
    if (!drawing) return reply.code(404).header('cache-control', 'no-store').send()
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${fullWidth} ${drawnHeight}">${drawing}</svg>`
    // Send pictures with text as SVG, for the browser to render: this server may not have Chinese fonts.
    if (svg.includes('<text')) return reply.type('image/svg+xml').send(svg)
    return reply.type('image/webp').send(await renderToWebp(svg))
  })
}
