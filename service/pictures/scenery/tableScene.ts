/*
 * Draws a scene seen from the front as a string of SVG elements. drawTableScene extends the frame
 * to a Room, which the wall, cloth and dish functions share, and joins their results from back to
 * front, since later elements cover earlier ones. The functions also share one random generator,
 * so the order and number of calls decide the picture: an extra random() changes what is drawn
 * after it for the same seed.
 */
import { drawMainObject, isTool, type Scene } from '../baking/mainObjects'
import { repeat } from '../baking/paint'
import { drawIcon } from '../icons'
import { dishColors, type Frame, pick } from './frame'
import { drawShadow } from './shadow'

/** The picture's measures: `edge` is where the table meets the wall, `unit` the size that all objects depend on. */
interface Room extends Frame {
  unit: number
  edge: number
}

function drawSunbeam({ width, unit, edge, random }: Room) {
  const x = width * random()
  return `<path d="M${x} 0h${unit * 0.3}L${x - unit * 0.1} ${edge}h${-unit * 0.34}z" fill="#fff" opacity=".14"/>`
}

/**
 * Rows count upwards from the table, so a cut tile ends up at the top and not above the table:
 * with unit 360 and edge 168, tiles of 54 give lines at 168, 114, 60 and 6.
 */
function drawTiles({ width, unit, edge }: Room) {
  const size = unit * 0.15
  const rows = repeat(Math.ceil(edge / size), (i) => `M0 ${edge - i * size}H${width}`)
  const columns = repeat(Math.ceil(width / size), (i) => `M${i * size + size * 0.4} 0V${edge}`)
  return `<path d="${rows}${columns}" stroke="#fff" stroke-width="${unit * 0.008}" opacity=".4"/>`
}

function drawWindow({ width, unit, edge, random }: Room) {
  // The window starts near the left border or just right of the middle. As unit is at most the
  // width, it ends at 0.96 of the width at the latest.
  const [x, w] = [width * (random() < 0.5 ? 0.08 : 0.52), unit * 0.44]
  const bottom = edge - unit * 0.08
  return `<rect x="${x}" y="${-unit * 0.1}" width="${w}" height="${bottom + unit * 0.1}" fill="#fff" opacity=".75"/>
    <rect x="${x + unit * 0.025}" y="${-unit * 0.1}" width="${w - unit * 0.05}" height="${bottom + unit * 0.075}" fill="#d9eefa"/>
    <ellipse cx="${x + w * 0.3}" cy="${bottom - unit * 0.02}" rx="${w * 0.3}" ry="${unit * 0.07}" fill="#bcdcb0"/><ellipse cx="${x + w * 0.72}" cy="${bottom - unit * 0.02}" rx="${w * 0.24}" ry="${unit * 0.1}" fill="#a8cf9c"/>
    <path d="M${x + w / 2} 0V${bottom}M${x} ${bottom * 0.45}h${w}" stroke="#fff" stroke-width="${unit * 0.018}"/><rect x="${x - unit * 0.03}" y="${bottom - unit * 0.03}" width="${w + unit * 0.06}" height="${unit * 0.035}" rx="4" fill="#fff"/>`
}

function drawStripes({ width, unit, edge }: Room) {
  const size = unit * 0.11
  // The stroke is as wide as the gap between two stripes: stripe 0 covers 0 to size, stripe 1
  // covers 2 to 3 times size.
  return `<path d="${repeat(Math.ceil(width / size / 2), (i) => `M${(2 * i + 0.5) * size} 0V${edge}`)}" stroke="#fff" stroke-width="${size}" opacity=".28"/>`
}

function drawBunting({ width, unit, palette: [, table] }: Room) {
  const flags = Math.ceil(width / (unit * 0.14))
  const flagColors = [table, '#fff', '#f7b7a8', '#fff', '#f3d07c', '#fff', '#a9cfd9']
  return repeat(flags, (i) => {
    const x = (i + 0.5) * unit * 0.14
    // Half a sine wave lets the row of flags sag from 0.06 unit at the borders to 0.11 in the
    // middle.
    const y = unit * (0.06 + 0.05 * Math.sin((x / width) * Math.PI))
    return `<path d="M${x - unit * 0.055} ${y}h${unit * 0.11}l${-unit * 0.055} ${unit * 0.11}z" fill="${flagColors[i % flagColors.length]}" opacity=".85"/>`
  })
}

const walls = [drawSunbeam, drawTiles, drawWindow, drawStripes, drawBunting]

const drawCloth = (x: number, { height, unit, edge, palette: [, , cloth] }: Room) =>
  `<path d="M${x - unit * 0.62} ${height}L${x - unit * 0.4} ${edge + height * 0.08}h${unit * 0.8}L${x + unit * 0.62} ${height}z" fill="${cloth}" opacity=".85"/>`

/**
 * Ignores x, but takes it so that drawTableScene can call it in place of drawCloth. The gaps
 * between the lines grow towards the viewer, which gives depth.
 */
const drawPlanks = (_x: number, { width, height, edge, unit }: Room) =>
  `<path d="${[0.2, 0.52, 0.9].map((part) => `M0 ${edge + (height - edge) * part}H${width}`).join('')}" stroke="#3b2417" stroke-width="${unit * 0.006}" opacity=".16"/>`

function drawPlate(x: number, y: number, { unit, random }: Room) {
  const [rx, ry] = [unit * 0.42, unit * 0.12]
  const color = pick(dishColors, random)
  return `${drawShadow(x, y + ry * 0.5, rx * 1.15, ry * 1.2)}
    <ellipse cx="${x}" cy="${y + ry * 0.12}" rx="${rx}" ry="${ry}" fill="${color}"/><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#fffdfa"/>
    <ellipse cx="${x}" cy="${y}" rx="${rx * 0.78}" ry="${ry * 0.74}" fill="#f4ece4"/>`
}

/**
 * The foot's base lies 0.145 unit below y. With a lift of 0.12 and the 0.03 that drawTableScene
 * subtracts, it lands at about 0.84 of the height, the level where things without a lift stand.
 */
function drawCakeStand(x: number, y: number, { unit, random }: Room) {
  const [rx, ry] = [unit * 0.4, unit * 0.105]
  const color = pick(dishColors, random)
  return `${drawShadow(x, y + unit * 0.16, unit * 0.3, unit * 0.06)}
    <path d="M${x - unit * 0.05} ${y}h${unit * 0.1}q0 ${unit * 0.1} ${unit * 0.12} ${unit * 0.14}h${-unit * 0.34}q${unit * 0.12} ${-unit * 0.04} ${unit * 0.12}-${unit * 0.14}z" fill="#f1e8df"/>
    <ellipse cx="${x}" cy="${y + unit * 0.145}" rx="${unit * 0.17}" ry="${unit * 0.03}" fill="#fffdfa"/>
    <path d="M${x - rx} ${y}a${rx} ${ry} 0 0 0 ${2 * rx} 0v${unit * 0.03}a${rx} ${ry} 0 0 1 ${-2 * rx} 0z" fill="${color}"/><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#fffdfa"/>`
}

function drawBoard(x: number, y: number, { unit }: Room) {
  const [half, depth] = [unit * 0.45, unit * 0.1]
  return `${drawShadow(x, y + depth, half * 1.15, depth * 1.3)}
    <path d="M${x - half * 0.88} ${y - depth}H${x + half * 0.88}L${x + half} ${y + depth * 0.8}v${unit * 0.03}H${x - half}v${-unit * 0.03}z" fill="#a8713f"/>
    <path d="M${x - half * 0.88} ${y - depth}H${x + half * 0.88}L${x + half} ${y + depth * 0.8}H${x - half}z" fill="#d9a468"/>
    <path d="M${x - half * 0.9} ${y - depth * 0.4}H${x + half * 0.92}M${x - half * 0.95} ${y + depth * 0.2}H${x + half * 0.96}" stroke="#c08a4e" stroke-width="${unit * 0.005}" opacity=".7"/>`
}

/** What baked goods stand on, and how high, as a fraction of `unit`. */
export const tableDishes = [
  { draw: drawPlate, lift: 0 },
  { draw: drawCakeStand, lift: 0.12 },
  { draw: drawBoard, lift: 0 },
]

/** Draws a scene from the front: the main object on a table, with ingredients around it. */
export function drawTableScene(
  scene: Scene,
  { width, height, palette, random, overlay }: Frame,
  { draw: drawDish, lift }: (typeof tableDishes)[number],
) {
  // Limits objects by the height in wide pictures: 750 × 300 gives 360, while 300 × 400 gives 300.
  const unit = Math.min(width, height * 1.2)
  const room: Room = { width, height, unit, edge: height * 0.56, palette, random, overlay }
  const { edge } = room
  const x = width * (0.44 + random() * 0.12)
  const floor = height * 0.84 - unit * lift
  // A raised object is smaller, which leaves room above it; a lift of 0 counts as false.
  const size = unit * (lift ? 0.58 : 0.66)
  const [, left, right, behind] = scene
  // The overlay comes after the dish and the main object but before the left and right
  // ingredients, which therefore stay uncovered. A tool gets no dish, and a missing ingredient
  // yields an empty string instead of the text "undefined".
  return `<rect width="${width}" height="${height}" fill="${palette[0]}"/>${pick(walls, random)(room)}
    <rect y="${edge}" width="${width}" height="${height - edge}" fill="${palette[1]}"/>
    ${(random() < 0.6 ? drawCloth : drawPlanks)(x, room)}
    ${behind ? drawIcon(behind, x + unit * 0.34, edge - unit * 0.02, unit * 0.27) : ''}
    ${isTool(scene[0]) ? '' : drawDish(x, floor - unit * 0.03, room)}
    ${drawShadow(x, floor, size * 0.5, size * 0.13)}
    ${drawMainObject(scene, x, floor + size * 0.04, size, random)}
    ${overlay}
    ${left ? drawShadow(x - unit * 0.4, height * 0.84 + unit * 0.08, unit * 0.13, unit * 0.04) + drawIcon(left, x - unit * 0.4, height * 0.84, unit * 0.24, -8) : ''}
    ${right ? drawShadow(x + unit * 0.41, height * 0.87 + unit * 0.07, unit * 0.13, unit * 0.04) + drawIcon(right, x + unit * 0.41, height * 0.87, unit * 0.22, 8) : ''}`
}
