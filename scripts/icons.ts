/**
 * Creates the SVG icons that app/core/style/pictures.ts uses, and the launcher icon. The SVG icons are those of the
 * package @tabler/icons, with thinner lines in dark gray.
 *
 *     npx tsx scripts/icons.ts
 */

import { readFileSync, writeFileSync } from 'node:fs'
import sharp from 'sharp'

const iconPathPattern = /images\/icons\/([\w-]+?)(-filled)?\.svg/g

for (const [, name, filled = ''] of readFileSync('app/core/style/pictures.ts', 'utf8').matchAll(iconPathPattern)) {
  const drawing = readFileSync(`node_modules/@tabler/icons/icons/${filled ? 'filled' : 'outline'}/${name}.svg`, 'utf8')
  writeFileSync(
    `app/images/icons/${name}${filled}.svg`,
    drawing
      .replace('stroke-width="2"', 'stroke-width="1.5"')
      .replace('currentColor', '#313131')
      .replace(/\n {2}class=.*/, ''),
  )
}

/**
 * The launcher icon is the hat from the logo, without the app's name. It has wide margins, because phones crop the
 * icon.
 */
const [hat] = /<path d="M296 40[\s\S]+?(?=\n {2}<\/g>)/.exec(readFileSync('app/images/loginLogo.svg', 'utf8')) ?? []
const launcherIcon = `<svg xmlns="http://www.w3.org/2000/svg" width="1024" height="1024" viewBox="136 -55 320 320"
  fill="none" stroke-linecap="round" stroke-linejoin="round">${hat}</svg>`
await sharp(Buffer.from(launcherIcon)).png({ palette: true }).toFile('app/images/launcher.png')
