/*
 * Draws a scene from above as a string of SVG elements. An arrangement from topArrangements tells
 * where the pieces lie, how large they are and what they lie on; drawTopScene turns the frame into
 * a Table, passes it to these functions and joins tabletop, dish, pieces, overlay and side
 * ingredients in that order, from bottom to top. Positions are fractions of unit until
 * drawTopScene converts them to pixels. As the functions share one random generator, changing the
 * order or number of calls changes the picture that belongs to a seed.
 */
import type { BakedGood } from '../baking/bakedGood'
import { createSceneLook, type Scene } from '../baking/mainObjects'
import { at, repeat } from '../baking/paint'
import { drawTopping, isFruit } from '../baking/toppings'
import { drawIcon } from '../icons'
import { dishColors, type Frame, pick } from './frame'
import { drawShadow } from './shadow'

/** The table seen from above. `x` and `y` are the center of the dish. */
interface Table extends Frame {
  x: number
  y: number
  unit: number
}

type Position = [x: number, y: number, turn: number]

/** Where the pieces lie, relative to the center of the dish and as fractions of `unit`, and how they are served. */
interface Arrangement {
  /**
   * A function, so that positions can depend on random numbers or on the picture's size.
   */
  pieces: (table: Table) => Position[]
  /** Diameter of a piece as a fraction of `unit`. */
  size: number
  drawDish: (table: Table) => string
  /** Whether there is room for ingredients beside the dish. */
  hasSides?: boolean
}

/**
 * The inner circle has a radius of 0.82 × 0.46 = 0.377 unit. Five pieces of 0.27 placed at 0.235
 * reach 0.37, so they stay within it; larger pieces need a smaller ring.
 */
function drawPlate({ x, y, unit, random }: Table) {
  const radius = unit * 0.46
  return `${drawShadow(x + unit * 0.02, y + unit * 0.05, radius * 1.16, radius * 1.16)}
    <circle cx="${x}" cy="${y}" r="${radius}" fill="#fffdfa"/><circle cx="${x}" cy="${y}" r="${radius * 0.94}" fill="none" stroke="${pick(dishColors, random)}" stroke-width="${unit * 0.014}"/><circle cx="${x}" cy="${y}" r="${radius * 0.82}" fill="#f4ece4"/>`
}

function drawBoard({ x, y, unit }: Table) {
  const [w, h] = [unit * 1.12, unit * 0.8]
  return `${drawShadow(x + unit * 0.02, y + unit * 0.05, w * 0.62, h * 0.66)}
    <rect x="${x - w / 2}" y="${y - h / 2 + unit * 0.02}" width="${w}" height="${h}" rx="${unit * 0.07}" fill="#a8713f"/><rect x="${x - w / 2}" y="${y - h / 2}" width="${w}" height="${h}" rx="${unit * 0.07}" fill="#dcab70"/>
    <path d="${[0.18, 0.37, 0.61, 0.82].map((part) => `M${x - w * 0.47} ${y - h / 2 + h * part}q${w * 0.25} ${unit * 0.03} ${w * 0.47} 0t${w * 0.47} 0`).join('')}" fill="none" stroke="#c08a4e" stroke-width="${unit * 0.007}" opacity=".6"/>`
}

/** An open box with four compartments, and its lid behind it. */
function drawGiftBox({ x, y, unit, random }: Table) {
  const [size, color] = [unit * 0.86, pick(dishColors, random)]
  const [left, top] = [x - size / 2, y - size / 2]
  // The lid comes before the shadow, so that the box casts its shadow on it. A compartment is
  // about 0.4 unit wide, which leaves a margin around the pieces of 0.35 from twoByTwo.
  return `<rect x="${left - unit * 0.08}" y="${top - unit * 0.05}" width="${size}" height="${size}" rx="${unit * 0.02}" fill="${color}" opacity=".55"/>${drawShadow(x + unit * 0.02, y + unit * 0.05, size * 0.66, size * 0.66)}
    <rect x="${left}" y="${top}" width="${size}" height="${size}" rx="${unit * 0.02}" fill="${color}"/><rect x="${left + unit * 0.03}" y="${top + unit * 0.03}" width="${size - unit * 0.06}" height="${size - unit * 0.06}" fill="#fff9ef"/>
    <path d="M${x} ${top + unit * 0.03}v${size - unit * 0.06}M${left + unit * 0.03} ${y}h${size - unit * 0.06}" stroke="${color}" stroke-width="${unit * 0.012}"/>`
}

/** A baking tray with paper, larger than the picture. */
const drawTray = ({ width, height, unit }: Table) =>
  `<rect width="${width}" height="${height}" fill="#8d9297"/><rect x="${unit * 0.035}" y="${unit * 0.035}" width="${width - unit * 0.07}" height="${height - unit * 0.07}" rx="${unit * 0.05}" fill="#a9aeb3"/>
  <rect x="${unit * 0.055}" y="${unit * 0.055}" width="${width - unit * 0.11}" height="${height - unit * 0.11}" rx="${unit * 0.03}" fill="#f3e4cd"/>
  <path d="M${width * 0.3} ${unit * 0.06}L${width * 0.22} ${height - unit * 0.06}M${width * 0.75} ${unit * 0.06}L${width * 0.8} ${height - unit * 0.06}" stroke="#fff" stroke-width="${unit * 0.012}" opacity=".5"/>`

/** A linen napkin with a stripe along its edge, larger than a plate. */
function drawNapkin({ x, y, unit, palette: [, table, cloth], random }: Table) {
  const [w, h] = [unit * 1.2, unit * 0.92]
  // Shadow and stripes are in the rotated group and turn with the cloth by up to 12 degrees either
  // way; the pieces are drawn outside it and keep their own turn.
  return `<g transform="rotate(${Math.round(random() * 24 - 12)} ${x} ${y})">${drawShadow(x, y + unit * 0.04, w * 0.62, h * 0.62)}
    <rect x="${x - w / 2}" y="${y - h / 2}" width="${w}" height="${h}" rx="${unit * 0.02}" fill="${cloth}"/>
    <rect x="${x - w * 0.46}" y="${y - h * 0.45}" width="${w * 0.92}" height="${h * 0.9}" fill="none" stroke="${table}" stroke-width="${unit * 0.014}"/><rect x="${x - w * 0.435}" y="${y - h * 0.42}" width="${w * 0.87}" height="${h * 0.84}" fill="none" stroke="${table}" stroke-width="${unit * 0.005}"/></g>`
}

const drawRack = ({ width, height, unit, palette: [wall] }: Table) =>
  `<rect width="${width}" height="${height}" fill="${wall}"/><path d="${repeat(Math.ceil(width / (unit * 0.07)), (i) => `M${(i + 0.5) * unit * 0.07} 0V${height}`)}" stroke="#6f767c" stroke-width="${unit * 0.009}" opacity=".75"/>
  <path d="M0 ${height * 0.2}H${width}M0 ${height * 0.8}H${width}" stroke="#8d9297" stroke-width="${unit * 0.018}"/>`

/**
 * The parameter turn is in radians: the callers' random() * 6 is a little less than a full circle.
 * The pieces' own turns vary without random numbers: 0, 47, 34, 21 and 8 degrees for five.
 */
const placeAround = (count: number, radius: number, turn: number): Position[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = turn + (i * 2 * Math.PI) / count
    return [radius * Math.cos(angle), radius * Math.sin(angle), (i * 47) % 60]
  })

/** Fills the whole picture with rows of pieces. */
function placeInRows({ width, height, x, y, unit, random }: Table, distance: number) {
  // Counts from the center to one border: a 300 × 300 picture with distance 0.36 has 1 / 0.36 / 2
  // = 1.39, rounded up to 2, so columns run from -2 to 2.
  const [columns, rows] = [Math.ceil(width / unit / distance / 2), Math.ceil(height / unit / distance / 2)]
  const positions: Position[] = []
  for (let row = -rows; row <= rows; row++)
    for (let column = -columns; column <= columns; column++) {
      // Odd rows move by half a distance. For negative odd rows the remainder is -1, which counts
      // as true as well.
      const [px, py] = [(column + (row % 2 ? 0.5 : 0)) * distance, row * distance * 0.94]
      // Keeps pieces whose center is less than 0.1 unit outside the picture, so that cut ones fill
      // its borders. Dropped pieces take no random number.
      const isInside =
        Math.abs(x + px * unit - width / 2) < width / 2 + unit * 0.1 &&
        Math.abs(y + py * unit - height / 2) < height / 2 + unit * 0.1
      if (isInside) positions.push([px, py, Math.round(random() * 50 - 25)])
    }
  return positions
}

const placeInCenter = ({ random }: Table): Position[] => [[0, 0, Math.round(random() * 360)]]

const closePair: Position[] = [
  [-0.29, -0.09, -12],
  [0.3, 0.1, 16],
]
const twoByTwo = [-0.195, 0.195].flatMap((x): Position[] => [
  [x, -0.195, 0],
  [x, 0.195, 0],
])
const diagonal: Position[] = [
  [-0.38, 0.2, -20],
  [0, 0, 10],
  [0.38, -0.2, 35],
]
const threeLong: Position[] = [
  [-0.02, -0.2, -7],
  [0.02, 0.01, -4],
  [-0.01, 0.22, -8],
]
const twoLong: Position[] = [
  [0, -0.13, 24],
  [0, 0.15, 18],
]
const twoRows = [-0.35, 0, 0.35].flatMap((x, i): Position[] => [
  [x, -0.185, i * 17 - 20],
  [x, 0.185, 25 - i * 21],
])

/**
 * The seed selects a layout by index in drawScene, so adding or reordering entries gives existing
 * seeds another layout. For pictures with text, getLayouts keeps just the entries with hasSides.
 */
export const topArrangements: Record<NonNullable<BakedGood['serving']>, Arrangement[]> = {
  small: [
    { pieces: ({ random }) => placeAround(5, 0.235, random() * 6), size: 0.27, drawDish: drawPlate, hasSides: true },
    { pieces: (table) => placeInRows(table, 0.36), size: 0.31, drawDish: drawTray },
    { pieces: ({ random }) => placeAround(3, 0.2, random() * 6), size: 0.35, drawDish: drawPlate, hasSides: true },
    { pieces: () => twoRows, size: 0.31, drawDish: drawBoard },
    { pieces: (table) => placeInRows(table, 0.46), size: 0.41, drawDish: drawRack },
    { pieces: () => closePair, size: 0.54, drawDish: drawNapkin },
    { pieces: () => diagonal, size: 0.37, drawDish: drawNapkin },
    { pieces: () => twoByTwo, size: 0.35, drawDish: drawGiftBox },
  ],
  whole: [
    { pieces: placeInCenter, size: 0.74, drawDish: drawPlate, hasSides: true },
    { pieces: placeInCenter, size: 0.72, drawDish: drawBoard, hasSides: true },
    { pieces: placeInCenter, size: 1.02, drawDish: drawNapkin },
    { pieces: placeInCenter, size: 0.84, drawDish: drawRack },
  ],
  long: [
    { pieces: () => threeLong, size: 0.98, drawDish: drawBoard },
    { pieces: () => twoLong, size: 1.06, drawDish: drawRack },
    { pieces: () => twoLong, size: 1.02, drawDish: drawNapkin },
  ],
}

function drawTabletop({ width, height, unit, palette: [wall, table, cloth], random }: Table) {
  const isChecked = random() < 0.4
  const size = unit * 0.13
  // The stroke is as wide as the gap. As the lines form one path, crossings are no darker than the
  // rest in spite of the opacity.
  const lines = `${repeat(Math.ceil(width / size / 2), (i) => `M${(2 * i + 0.5) * size} 0V${height}`)}${repeat(Math.ceil(height / size / 2), (i) => `M0 ${(2 * i + 0.5) * size}H${width}`)}`
  const planks = repeat(Math.ceil(height / unit / 0.24), (i) => `M0 ${(i + 0.6) * unit * 0.24}H${width}`)
  return isChecked
    ? `<rect width="${width}" height="${height}" fill="${cloth}"/><path d="${lines}" stroke="${table}" stroke-width="${size}" opacity=".38"/>`
    : `<rect width="${width}" height="${height}" fill="${random() < 0.5 ? wall : table}"/><path d="${planks}" stroke="#3b2417" stroke-width="${unit * 0.007}" opacity=".13"/>`
}

/** Draws an ingredient beside the dish: a few pieces of fruit, or a single icon. */
function drawSide(side: Scene[number], px: number, py: number, unit: number, random: () => number) {
  // The cast only satisfies the compiler; it checks nothing at run time.
  const name = side as Parameters<typeof drawIcon>[0]
  if (!isFruit(name))
    return `${drawShadow(px, py + unit * 0.07, unit * 0.15, unit * 0.1)}${drawIcon(name, px, py, unit * 0.25, random() * 30 - 15)}`
  return [
    [0, 0],
    [0.1, 0.04],
    [0.035, -0.1],
  ]
    .map(([dx, dy]) => {
      const [cx, cy] = [px + dx * unit, py + dy * unit]
      return `${drawShadow(cx, cy + unit * 0.02, unit * 0.06, unit * 0.055)}${at(cx, cy, drawTopping(name), unit * 0.0047, Math.round(random() * 360))}`
    })
    .join('')
}

/** Draws a scene from above: one large or several small baked goods on a dish, a tray or a rack. */
export function drawTopScene(
  scene: Scene,
  frame: Frame,
  { above, serving }: BakedGood,
  { pieces, size, drawDish, hasSides }: Arrangement,
) {
  const { width, height, random, overlay } = frame
  const unit = Math.min(width, height * 1.15)
  const [x, y] = [width * (0.45 + random() * 0.1), height * 0.51]
  const table: Table = { ...frame, x, y, unit }
  // Created once, so that the pieces in a picture share the same look.
  const look = createSceneLook(scene, random)
  const drawPiece = ([dx, dy, turn]: Position) => {
    const [px, py] = [x + dx * unit, y + dy * unit]
    // Long goods get a flat shadow: for size 1 and unit 300, its radii are 165 and 60 instead of
    // 165 and 141.
    const [rx, ry] = [size * unit * 0.55, size * unit * (serving === 'long' ? 0.2 : 0.47)]
    // Size times unit is the piece's width in pixels. Dividing by 100 gives the scale for a
    // drawing 100 units wide: 0.27 × 300 / 100 = 0.81.
    return `${drawShadow(px + unit * 0.008, py + size * unit * 0.09, rx, ry, 'ringShadow')}${at(px, py, above?.(look) ?? '', (size * unit) / 100, turn)}`
  }
  // Lower left and upper right, just outside a plate's radius of 0.46 unit. Two corners match the
  // two ingredients that slice takes at most.
  const corners = [
    [x - unit * 0.52, y + unit * 0.3],
    [x + unit * 0.52, y - unit * 0.32],
  ]
  // Computed before the tabletop and the dish, so side ingredients take their random numbers first
  // although they are painted last.
  const sides = hasSides
    ? scene.slice(1, 3).map((side, i) => drawSide(side, corners[i][0], corners[i][1], unit, random))
    : []
  return `${drawTabletop(table)}${drawDish(table)}${pieces(table).map(drawPiece).join('')}${overlay}${sides.join('')}`
}
