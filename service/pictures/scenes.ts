import type { IconName } from './icons'
import { createRandom } from './random'
import { drawIcon, type Flavor, flavorColors, type Shape, shapes } from './shapes'

/** Background colors of wall, table and cloth. The last two sets are dark. */
const backgrounds = [
  ['#fde7dc', '#f3c7ae', '#fff6ef'],
  ['#e4efe0', '#bdd3b3', '#f7fbf3'],
  ['#fdf0cf', '#f1d08f', '#fffaf0'],
  ['#e3ecf6', '#b9cde3', '#f6faff'],
  ['#f7e1e8', '#e8b4c4', '#fff6f9'],
  ['#ebe4f3', '#cdbde0', '#faf7fd'],
  ['#f3e6d8', '#c99e77', '#fffaf4'],
  ['#dcefec', '#a6d0c9', '#f4fbfa'],
  ['#6b4a3a', '#4b3227', '#f4e3d3'],
  ['#4f6b62', '#38504a', '#e8f0ea'],
]

/** The main object of a picture: an icon, or a shape with a flavor such as "cake-matcha". */
export type MainObject = IconName | `${Shape}-${Flavor}`

/** What a picture shows: the main object, and up to three ingredients around it, most important first. */
export type Scene = [hero: MainObject, ...sides: IconName[]]

/** Small baked goods. Some pictures show several of them on a plate, seen from above. */
const smallBakedGoods = new Set<MainObject>([
  'cookie',
  'cupcake',
  'doughnut',
  'moon-cake',
  'croissant',
  'bagel',
  'pretzel',
  'candy',
])

/** Things that stand beside a cake, but not on it. */
const besideOnly = new Set<IconName>(['teapot', 'hot-beverage', 'egg', 'wrapped-gift', 'trophy'])

/** Draws the main object of a scene. `x` is its center, and `bottom` the y coordinate of its lower edge. */
export function drawMainObject([hero, ...sides]: Scene, x: number, bottom: number, size: number) {
  const [shape, flavour] = hero.split('-') as [Shape, Flavor]
  if (!(shape in shapes && flavour in flavorColors)) return drawIcon(hero as IconName, x, bottom - size * 0.46, size)
  const topping = sides.find((side) => !besideOnly.has(side)) ?? 'strawberry'
  const drawing = shapes[shape](flavour, topping)
  return `<g transform="translate(${x - size / 2} ${bottom - size * 0.95}) scale(${size / 100})">${drawing}</g>`
}

const drawShadow = (x: number, y: number, rx: number, ry: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#shadow)"/>`

const drawPlate = (x: number, y: number, rx: number, ry: number) =>
  `${drawShadow(x, y + ry * 0.5, rx * 1.15, ry * 1.2)}
  <ellipse cx="${x}" cy="${y + ry * 0.12}" rx="${rx}" ry="${ry}" fill="#d9cfc6"/>
  <ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#fffdfa"/>
  <ellipse cx="${x}" cy="${y}" rx="${rx * 0.78}" ry="${ry * 0.74}" fill="#f4ece4"/>`

/** Draws a scene from the front: the main object on a table, with ingredients around. */
function drawOnTable(
  scene: Scene,
  width: number,
  height: number,
  [wall, table, cloth]: string[],
  random: () => number,
) {
  const unit = Math.min(width, height * 1.2)
  const x = width * (0.44 + random() * 0.12)
  const edge = height * 0.56
  const floor = height * 0.84
  const size = unit * 0.66
  const light = width * random()
  const isTool = /^(bowl|dough|nozzles|oven|pot|tin)-/.test(scene[0])
  const [, left, right, behind] = scene
  return `<rect width="${width}" height="${height}" fill="${wall}"/>
    <path d="M${light} 0h${unit * 0.3}L${light - unit * 0.1} ${edge}h${-unit * 0.34}z" fill="#fff" opacity=".14"/>
    <rect y="${edge}" width="${width}" height="${height - edge}" fill="${table}"/>
    <path d="M${x - unit * 0.62} ${height}L${x - unit * 0.4} ${edge + height * 0.08}h${unit * 0.8}L${x + unit * 0.62} ${height}z" fill="${cloth}" opacity=".85"/>
    ${behind ? drawIcon(behind, x + unit * 0.34, edge - unit * 0.02, unit * 0.27) : ''}
    ${isTool ? '' : drawPlate(x, floor - unit * 0.03, unit * 0.42, unit * 0.12)}
    ${drawShadow(x, floor, size * 0.5, size * 0.13)}
    ${drawMainObject(scene, x, floor + size * 0.04, size)}
    ${left ? drawShadow(x - unit * 0.4, height * 0.84 + unit * 0.08, unit * 0.13, unit * 0.04) + drawIcon(left, x - unit * 0.4, height * 0.84, unit * 0.24, -8) : ''}
    ${right ? drawShadow(x + unit * 0.41, height * 0.87 + unit * 0.07, unit * 0.13, unit * 0.04) + drawIcon(right, x + unit * 0.41, height * 0.87, unit * 0.22, 8) : ''}`
}

/** Draws a scene from above: several pieces on a plate. */
function drawFromAbove(
  [hero, ...sides]: Scene,
  width: number,
  height: number,
  [wall, table, cloth]: string[],
  random: () => number,
) {
  const unit = Math.min(width, height * 1.15)
  const [x, y] = [width * (0.42 + random() * 0.16), height * 0.52]
  const radius = unit * 0.43
  const turn = random() * 360
  const pieces = [0, 72, 144, 216, 288].map((angle) => {
    const at = ((angle + turn) * Math.PI) / 180
    return [x + radius * 0.54 * Math.cos(at), y + radius * 0.54 * Math.sin(at), angle / 3 - 40]
  })
  const corners = [
    [x - unit * 0.52, y - unit * 0.34],
    [x + unit * 0.53, y + unit * 0.32],
    [x + unit * 0.5, y - unit * 0.36],
  ]
  return `<rect width="${width}" height="${height}" fill="${wall}"/>
    <g transform="rotate(${random() * 40 - 20} ${x} ${y})"><rect x="${x - unit * 0.5}" y="${y - unit}" width="${unit * 0.66}" height="${unit * 2}" fill="${table}" opacity=".7"/>
    <path d="M${x - unit * 0.44} ${y - unit}v${unit * 2}M${x + unit * 0.1} ${y - unit}v${unit * 2}" stroke="${cloth}" stroke-width="${unit * 0.02}"/></g>
    ${drawShadow(x + unit * 0.02, y + unit * 0.04, radius * 1.16, radius * 1.16)}
    <circle cx="${x}" cy="${y}" r="${radius}" fill="#fffdfa"/><circle cx="${x}" cy="${y}" r="${radius * 0.84}" fill="#f4ece4"/>
    ${pieces.map(([px, py, angle]) => drawShadow(px, py + unit * 0.03, unit * 0.16, unit * 0.15) + drawIcon(hero as IconName, px, py, unit * 0.33, angle)).join('')}
    ${sides.map((side, i) => corners[i] && drawIcon(side, corners[i][0], corners[i][1], unit * 0.3, random() * 50 - 25)).join('')}`
}

/** Number of light backgrounds, on which text is legible. They come first in `backgrounds`. */
export const LIGHT_BACKGROUND_COUNT = backgrounds.length - 2

/**
 * Draws a scene. The seed determines colors and layout. With `LIGHT_BACKGROUND_COUNT` as `backgroundCount`, the scene
 * never gets a dark background.
 */
export function drawScene(
  scene: Scene,
  seed: number,
  width: number,
  height: number,
  backgroundCount = backgrounds.length,
) {
  const random = createRandom(seed)
  const ground = backgrounds[Math.floor(random() * backgroundCount)]
  const draw = smallBakedGoods.has(scene[0]) && random() < 0.7 ? drawFromAbove : drawOnTable
  return `<radialGradient id="shadow"><stop offset=".3" stop-color="#3b2417" stop-opacity=".34"/><stop offset="1" stop-color="#3b2417" stop-opacity="0"/></radialGradient>
    ${draw(scene, width, height, ground, random)}`
}
