import type { FastifyInstance, FastifyReply } from 'fastify'
import type { State } from '../state'
import { drawPicture } from './draw'
import { render } from './render'

const WANTED_SIZE = /imageView2\/\d\/w\/(\d+)(?:\/h\/(\d+))?/

/** The numbers that the pattern finds, at the places of its groups. */
const numbersIn = (pattern: RegExp, text: string) => (pattern.exec(text) ?? []).map((part) => Number(part) || undefined)

/** Sends the part that a player asks for, else all. Without parts no player can jump ahead, and some play nothing. */
function sendFile(reply: FastifyReply, bytes: Buffer, range = '') {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? []
  const start = Number(first)
  const part = bytes.subarray(start, last ? Number(last) + 1 : undefined)
  if (!first || !part.length) return reply.send(bytes)
  reply.code(206).header('content-range', `bytes ${start}-${start + part.length - 1}/${bytes.length}`)
  return reply.send(part)
}

/**
 * The picture store. An address ends in the picture's full size ("?750X1000"), which may be followed by the size
 * wanted ("&imageView2/1/w/432/h/576", or a width alone) and by a signature, which everything here does without.
 */
export async function pictures(server: FastifyInstance, { state }: { state: State }) {
  server.get<{ Params: { name: string } }>('/cdn/:name', async ({ params, url, headers }, reply) => {
    // A drawing may hold a script, and it would run on the app's own origin.
    reply.headers({ 'cache-control': 'public, max-age=86400', 'content-security-policy': 'sandbox' })
    const file = state.files.get(params.name)
    if (file) return sendFile(reply.type(file.type), file.bytes, headers.range)

    const [, fullWidth = 750, fullHeight = 750] = numbersIn(/\?(\d+)x(\d+)/i, url)
    const [, width = fullWidth, height = (width * fullHeight) / fullWidth] = numbersIn(WANTED_SIZE, url)
    const drawing = drawPicture(params.name, fullWidth, fullHeight)
    if (!drawing) return reply.code(404).header('cache-control', 'no-store').send()
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${fullWidth} ${fullHeight}" preserveAspectRatio="xMidYMid slice">${drawing}</svg>`
    // Words are left to the browser, which has the fonts for them.
    if (svg.includes('<text')) return reply.type('image/svg+xml').send(svg)
    return reply.type('image/webp').send(await render(svg))
  })
}
