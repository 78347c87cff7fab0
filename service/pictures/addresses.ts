import type { IconName } from './icons'
import { type PosterName, posters } from './posters'
import type { Hero, Scene } from './scenes'

// The name of a picture says what it shows, so what lies at an address never changes.
const address = (words: (string | number)[], width: number, height: number) =>
  `/cdn/${words.join('.')}?${width}X${height}`

/** Something baked, on a plate with its ingredients. Another seed gives other colours and another layout. */
export const scene = (what: Scene, seed: number, width = 750, height = 563) =>
  address(['scene', ...what, seed], width, height)

export const portrait = (face: IconName, seed: number) => address(['portrait', face, seed], 200, 200)

/** A small picture for grids of categories. */
export const tile = (what: Hero, seed: number) => address(['tile', what, seed], 160, 160)

/** What a member has earned, or in grey what can still be earned. */
export const medal = (what: IconName, isEarned = true) =>
  address(['medal', what, ...(isEarned ? [] : ['grey'])], 240, 240)

export const qrCode = (seed: number) => address(['qr', seed], 540, 540)

/** A picture with a title and a line below it, which hold no full stop: that parts the words of an address. */
export const banner = (title: string, line: string, what: Scene, width = 690, height = 350) =>
  address(['banner', encodeURIComponent(title), encodeURIComponent(line), ...what], width, height)

/** With which a member asks friends for their votes. Words hold no full stop. */
export const assistPoster = (title: string, what: Scene, seed: number) =>
  address(['assist', encodeURIComponent(title), seed, ...what], 750, 1100)

/** A banner that several areas show. */
export function poster(name: PosterName, width?: number, height?: number) {
  const [title, line, what] = posters[name]
  return banner(title, line, what, width, height)
}
