import type { IconName } from './icons'
import type { PosterName } from './posters'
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

export const poster = (name: PosterName, width = 690, height = 350) => address(['poster', name], width, height)
