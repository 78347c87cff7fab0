/**
 * Creates the videos of the sample service, which show how a bread is made. Needs ffmpeg.
 *
 *     npx tsx scripts/videos.ts
 */

import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { drawPicture } from '../service/pictures/draw'

const VIDEO_SECONDS = 20
const OUTPUT_FOLDER = 'service/videos'
/** The pictures that a video consists of. Each is shown for the same time. */
const SCENES = [
  'bowl-vanilla.egg.glass-of-milk.3',
  'dough-vanilla.butter.spoon.8',
  'oven-vanilla.bread.2',
  'bread.butter.glass-of-milk.7',
  'bread.strawberry.teapot.5',
]

const videoSizes = {
  super: { width: 854, height: 480 },
  high: { width: 640, height: 360 },
  standard: { width: 426, height: 240 },
}

/** Audio filter for ffmpeg that creates a soft tick at each second. */
const SOUND_FILTER = `aevalsrc=0.2*sin(880*PI*t)*exp(-30*mod(t\\,1)):d=${VIDEO_SECONDS}`

mkdirSync(OUTPUT_FOLDER, { recursive: true })
for (const [name, { width, height }] of Object.entries(videoSizes)) {
  const frames = mkdtempSync(join(tmpdir(), 'video-'))
  for (let second = 0; second < VIDEO_SECONDS; second++) {
    const drawing = drawPicture(`scene.${SCENES[Math.floor((second * SCENES.length) / VIDEO_SECONDS)]}`, width, height)
    const frame = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`
    await sharp(Buffer.from(frame)).png().toFile(`${frames}/${second}.png`)
  }
  const input = ['-framerate', '1', '-i', `${frames}/%d.png`, '-f', 'lavfi', '-i', SOUND_FILTER]
  const picture = ['-r', '10', '-c:v', 'libvpx-vp9', '-crf', '40', '-b:v', '0', '-g', '20', '-pix_fmt', 'yuv420p']
  const sound = ['-c:a', 'libopus', '-b:a', '16k']
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...input, ...picture, ...sound, `${OUTPUT_FOLDER}/${name}.webm`])
  rmSync(frames, { recursive: true })
}
