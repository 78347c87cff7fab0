import { readFileSync, writeFileSync } from 'node:fs'

/**
 * Draws the icons that the app names, with a thinner and softer line than they come with.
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
