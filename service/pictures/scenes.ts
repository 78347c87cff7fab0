import { findDrawing, type Scene } from './baking/mainObjects'
import { createRandom } from './random'
import { allPalettes, type Frame, lightPalettes } from './scenery/frame'
import { SHADOW_GRADIENT } from './scenery/shadow'
import { drawTableScene, tableDishes } from './scenery/tableScene'
import { drawTopScene, topArrangements } from './scenery/topScene'

export type { MainObject, Scene } from './baking/mainObjects'

// With these steps, consecutive seeds select items far apart. So do seeds that differ by 15 or 60, as those of sample
// dishes and recipes with the same main object do.
const LAYOUT_STEP = 0.379
const PALETTE_STEP = 0.221

const pickBySeed = <Item>(items: readonly Item[], seed: number, step: number) =>
  items[Math.floor(((seed * step) % 1) * items.length)]

/** Returns functions that draw the scene: from the front on several dishes, and from above in several arrangements. */
function getLayouts(scene: Scene) {
  const drawing = findDrawing(scene[0])
  const front = tableDishes.map((dish) => (frame: Frame) => drawTableScene(scene, frame, dish))
  if (!drawing?.above) return front
  const above = topArrangements[drawing.serving ?? 'small'].map(
    (arrangement) => (frame: Frame) => drawTopScene(scene, frame, drawing, arrangement),
  )
  return drawing.front ? [...front, ...above] : above
}

/**
 * Draws a scene. The seed determines colors, layout and details. With `hasText`, the picture never gets a dark
 * background, so that text on it is legible.
 */
export function drawScene(scene: Scene, seed: number, width: number, height: number, hasText = false) {
  const palette = pickBySeed(hasText ? lightPalettes : allPalettes, seed, PALETTE_STEP)
  const drawLayout = pickBySeed(getLayouts(scene), seed, LAYOUT_STEP)
  return SHADOW_GRADIENT + drawLayout({ width, height, palette, random: createRandom(seed) })
}
