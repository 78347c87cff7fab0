import { findDrawing, type Scene } from './baking/mainObjects'
import { createRandom } from './random'
import { allPalettes, type Frame, lightPalettes } from './scenery/frame'
import { SHADOW_GRADIENTS } from './scenery/shadow'
import { drawTableScene, tableDishes } from './scenery/tableScene'
import { drawTopScene, topArrangements } from './scenery/topScene'

export type { MainObject, Scene } from './baking/mainObjects'

// Coprime to the number of palettes, so that consecutive seeds go through all of them.
const PALETTE_STEP = 5

/**
 * Returns functions that draw the scene: from the front on several dishes, and from above in several arrangements. With
 * `hasText`, leaves out those that fill the whole picture.
 */
function getLayouts(scene: Scene, hasText: boolean) {
  const drawing = findDrawing(scene[0])
  const front = tableDishes.map((dish) => (frame: Frame) => drawTableScene(scene, frame, dish))
  if (!drawing?.above) return front
  const above = topArrangements[drawing.serving ?? 'small']
    .filter(({ hasSides }) => hasSides || !hasText)
    .map((arrangement) => (frame: Frame) => drawTopScene(scene, frame, drawing, arrangement))
  return drawing.front ? [...front, ...above] : above
}

/**
 * Draws a scene. The seed determines colors, layout and details. Consecutive seeds get different layouts and colors, so
 * that neighboring records with the same scene look different. With `hasText`, there is room for text, and the
 * background is never dark.
 */
export function drawScene(scene: Scene, seed: number, width: number, height: number, hasText = false, overlay = '') {
  const palettes = hasText ? lightPalettes : allPalettes
  const palette = palettes[(seed * PALETTE_STEP) % palettes.length]
  const layouts = getLayouts(scene, hasText)
  const drawLayout = layouts[seed % layouts.length]
  return SHADOW_GRADIENTS + drawLayout({ width, height, palette, random: createRandom(seed), overlay })
}
