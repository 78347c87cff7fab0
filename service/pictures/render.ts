import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import sharp from 'sharp'

/** Kept between runs: a drawing takes far longer to render than to read. */
const FOLDER = 'build/pictures'

/**
 * Turns a drawing into pixels. A browser paints a vector picture anew whenever it scrolls into view,
 * and lists of them stutter.
 */
export async function render(svg: string) {
  const file = `${FOLDER}/${createHash('sha1').update(svg).digest('hex')}.webp`
  try {
    return await readFile(file)
  } catch {
    const picture = await sharp(Buffer.from(svg)).webp({ quality: 85 }).toBuffer()
    await mkdir(FOLDER, { recursive: true })
    // Others may draw or read it at the same time.
    const draft = `${file}.${randomUUID()}`
    await writeFile(draft, picture)
    await rename(draft, file)
    return picture
  }
}
