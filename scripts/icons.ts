import { readFileSync, writeFileSync } from 'node:fs'
import sharp from 'sharp'

/**
 * Draws the icons that the app names, with a thinner and softer line than they come with, and the launcher's.
 *     npx tsx scripts/icons.ts
 */
const named = /images\/icons\/([\w-]+?)(-filled)?\.svg/g

for (const [, name, filled = ''] of readFileSync('app/core/style/pictures.ts', 'utf8').matchAll(named)) {
  const drawing = readFileSync(`node_modules/@tabler/icons/icons/${filled ? 'filled' : 'outline'}/${name}.svg`, 'utf8')
  writeFileSync(
    `app/images/icons/${name}${filled}.svg`,
    drawing
      .replace('stroke-width="2"', 'stroke-width="1.5"')
      .replace('currentColor', '#313131')
      .replace(/\n {2}class=.*/, ''),
  )
}

/** The hat of the logo, without its name, is the launcher's icon. The phone cuts it out of the middle. */
const [hat] = /<path d="M296 40[\s\S]+?(?=\n {2}<\/g>)/.exec(readFileSync('app/images/loginLogo.svg', 'utf8')) ?? []
const icon = `<svg xmlns="http://www.w3.org/2000/svg" width="1024" height="1024" viewBox="136 -55 320 320"
  fill="none" stroke-linecap="round" stroke-linejoin="round">${hat}</svg>`
await sharp(Buffer.from(icon)).png({ palette: true }).toFile('app/images/launcher.png')
