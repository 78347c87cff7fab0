import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import sharp from 'sharp'

/** Rendered pictures are cached here between runs, since rendering takes much longer than reading a file. */
const CACHE_FOLDER = 'build/pictures'

/**
 * Renders an SVG to a WebP image. If the app loaded the SVGs themselves, long lists would stutter: browsers render an
 * SVG again whenever it scrolls into view.
 */
export async function renderToWebp(svg: string) {
  const file = `${CACHE_FOLDER}/${createHash('sha1').update(svg).digest('hex')}.webp`
  try {
    return await readFile(file)
  } catch {
    const picture = await sharp(Buffer.from(svg)).webp({ quality: 85 }).toBuffer()
    await mkdir(CACHE_FOLDER, { recursive: true })
    // Write to a temporary file first: another process may be reading or writing the same picture.
    const temporaryFile = `${file}.${randomUUID()}`
    await writeFile(temporaryFile, picture)
    await rename(temporaryFile, file)
    return picture
  }
}
