import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { drawPicture } from '../service/pictures/draw'
import { FONT } from '../service/pictures/shapes'

/**
 * Makes the sample videos anew, which say what plays and where it is. Needs ffmpeg.
 *     npx tsx scripts/videos.ts
 */
const SECONDS = 20
const FOLDER = 'service/videos'
const SCENES = ['dough-vanilla.egg.spoon.3', 'chiffon-vanilla.egg.glass-of-milk.7']

const videos = {
  super: { title: '超清', width: 854, height: 480 },
  high: { title: '高清', width: 640, height: 360 },
  standard: { title: '标清', width: 426, height: 240 },
}

function drawSecond(title: string, width: number, height: number, second: number) {
  const scene = drawPicture(`scene.${SCENES[Math.floor((second * SCENES.length) / SECONDS)]}`, width, height)
  const text = `${title} 00:${String(second).padStart(2, '0')}`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${scene}
    <rect width="${(width * second) / SECONDS}" height="${height / 40}" fill="#f7866a"/>
    <text x="${width / 30}" y="${height / 6}" font-size="${height / 9}" font-weight="700" fill="#fff" stroke="#5b3a2a"
      stroke-width="${height / 60}" paint-order="stroke" ${FONT}>${text}</text></svg>`
}

/** A soft tick at each second. */
const SOUND = `aevalsrc=0.2*sin(880*PI*t)*exp(-30*mod(t\\,1)):d=${SECONDS}`

mkdirSync(FOLDER, { recursive: true })
for (const [name, { title, width, height }] of Object.entries(videos)) {
  const frames = mkdtempSync(join(tmpdir(), 'video-'))
  for (let second = 0; second < SECONDS; second++) {
    const frame = Buffer.from(drawSecond(title, width, height, second))
    await sharp(frame).png().toFile(`${frames}/${second}.png`)
  }
  const input = ['-framerate', '1', '-i', `${frames}/%d.png`, '-f', 'lavfi', '-i', SOUND]
  const picture = ['-r', '10', '-c:v', 'libvpx-vp9', '-crf', '40', '-b:v', '0', '-g', '20', '-pix_fmt', 'yuv420p']
  const sound = ['-c:a', 'libopus', '-b:a', '16k']
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...input, ...picture, ...sound, `${FOLDER}/${name}.webm`])
  rmSync(frames, { recursive: true })
}
