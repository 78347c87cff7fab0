import type { FastifyInstance } from 'fastify'
import type { State } from '../state'
import { drawPicture } from './draw'
import { render } from './render'

const WANTED_SIZE = /imageView2\/\d\/w\/(\d+)(?:\/h\/(\d+))?/

/** The numbers that the pattern finds, at the places of its groups. */
const numbersIn = (pattern: RegExp, text: string) => (pattern.exec(text) ?? []).map((part) => Number(part) || undefined)

/**
 * The picture store. An address ends in the picture's full size ("?750X1000"), which may be followed by the size
 * wanted ("&imageView2/1/w/432/h/576", or a width alone) and by a signature, which everything here does without.
 */
export async function pictures(server: FastifyInstance, { state }: { state: State }) {
  server.get<{ Params: { name: string } }>('/cdn/:name', async ({ params, url }, reply) => {
    // A drawing may hold a script, and it would run on the app's own origin.
    reply.headers({ 'cache-control': 'public, max-age=86400', 'content-security-policy': 'sandbox' })
    const file = state.files.get(params.name)
    if (file) return reply.type(file.type).send(file.bytes)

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
