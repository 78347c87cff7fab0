import type { IconName } from './icons'
import { type PresetBannerName, presetBanners } from './presetBanners'
import type { MainObject, Scene } from './scenes'

// The file name fully describes what the picture shows, so the picture at a URL never changes and can be cached.
const createPictureUrl = (words: (string | number)[], width: number, height: number) =>
  `/cdn/${words.join('.')}?${width}X${height}`

/**
 * Returns the URL of a picture that shows a baked good and its ingredients. Different `seed`s give different colors and
 * layouts.
 */
export const getSceneUrl = (what: Scene, seed: number, width = 750, height = 563) =>
  createPictureUrl(['scene', ...what, seed], width, height)

export const getPortraitUrl = (face: IconName, seed: number) => createPictureUrl(['portrait', face, seed], 200, 200)

/** Returns the URL of a small round picture for grids of links, e.g. to recipe categories. */
export const getTileUrl = (what: MainObject, seed: number) => createPictureUrl(['tile', what, seed], 160, 160)

export const getMedalUrl = (what: IconName, isEarned = true) =>
  createPictureUrl(['medal', what, ...(isEarned ? [] : ['grey'])], 240, 240)

export const getQrCodeUrl = (seed: number) => createPictureUrl(['qr', seed], 540, 540)

/**
 * Returns the URL of a banner with a title and a line of text below. The texts can't contain a period, because periods
 * separate the parts of the file name.
 */
export const getBannerUrl = (title: string, line: string, what: Scene, width = 690, height = 350) =>
  createPictureUrl(['banner', encodeURIComponent(title), encodeURIComponent(line), ...what], width, height)

/**
 * Returns the URL of a poster with which a member asks friends to vote. The title can't contain a period, because
 * periods separate the parts of the file name.
 */
export const getVotePosterUrl = (title: string, what: Scene, seed: number) =>
  createPictureUrl(['assist', encodeURIComponent(title), seed, ...what], 750, 1100)

export function getPresetBannerUrl(name: PresetBannerName, width?: number, height?: number) {
  const [title, line, what] = presetBanners[name]
  return getBannerUrl(title, line, what, width, height)
}
