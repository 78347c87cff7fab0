/*
 * Draws cookies and other small bakes as SVG markup, mostly from above and centred on the origin,
 * with a few front views laid out around x 50. Larger drawings reuse smaller ones: the stack
 * places the single cookie twice, and the tower repeats the macaron. A gingerbread drawing gets
 * one random number, which is passed down and sets the icing colours by wrapping around their
 * list. Several shapes are painted twice, first darker and a little lower, which gives a flat bake
 * its thickness.
 */
import type { BakedGood } from './bakedGood'
import {
  at,
  type Colors,
  createGradient,
  createRoundGradient,
  createUnevenCircle,
  drawAround,
  type Look,
  repeat,
} from './paint'
import { drawBits, getBitColors } from './toppings'

const GINGERBREAD: Colors = ['#d99a5b', '#b8723a', '#8a4f24']
/**
 * drawDrop wraps with the length of this list, but other places use a literal 4, which has to
 * follow if a colour is added or removed.
 */
const icingColors = ['#f26d7d', '#7cc8a0', '#ffd257', '#7cb8f0']
/**
 * Attributes to paste into a path. They set no stroke width, so each path that uses them adds its
 * own.
 */
const ICING = 'fill="none" stroke="#fffaf2" stroke-linecap="round" stroke-linejoin="round"'

/**
 * Whole numbers from 0 up work as i: 6 wraps to index 2. The highlight scales with the drop, so at
 * radius 4 it has radius 1.2 and sits 1.2 to the left and 1.4 up.
 */
const drawDrop = (x: number, y: number, i: number, radius = 3) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${icingColors[i % icingColors.length]}"/><circle cx="${x - radius * 0.3}" cy="${y - radius * 0.35}" r="${radius * 0.3}" fill="#fff" opacity=".8"/>`

/**
 * Thick strokes with round ends stand in for an outline, and they merge because they share one
 * colour. None is set here, since gingerbreadMan paints the same parts twice and colours them
 * through the surrounding group.
 */
const manLimbs = `<path d="M-31-4Q0-14 31-4" stroke-width="17"/><path d="M-3 4L-17 37M3 4L17 37" stroke-width="19"/><path d="M0-8V8" stroke-width="26"/><circle cy="-28" r="8" stroke-width="17"/>`
const gingerbreadMan = (first: number) =>
  `<g fill="${GINGERBREAD[2]}" stroke="${GINGERBREAD[2]}" stroke-linecap="round" transform="translate(0 2.500)">${manLimbs}</g>
  <g fill="${GINGERBREAD[1]}" stroke="${GINGERBREAD[1]}" stroke-linecap="round">${manLimbs}</g>
  <path d="M-9-38Q0-46 9-38" fill="none" stroke="${GINGERBREAD[0]}" stroke-width="3" stroke-linecap="round" opacity=".7"/>
  <path d="M-34-11l3 4-3 4 3 4M34-11l-3 4 3 4-3 4M-25 32l4 4 4-2 4 5M25 32l-4 4-4-2-4 5M-6-22Q0-17 6-22" ${ICING} stroke-width="2.400"/>
  <circle cx="-5" cy="-30" r="2.200" fill="#43210f"/><circle cx="5" cy="-30" r="2.200" fill="#43210f"/>
  <circle cx="-9.500" cy="-24.500" r="2.200" fill="#f2949a" opacity=".8"/><circle cx="9.500" cy="-24.500" r="2.200" fill="#f2949a" opacity=".8"/>
  <path d="M-7-13l6 3-6 3zM7-13l-6 3 6 3z" fill="${icingColors[first % 4]}"/>${drawDrop(0, 0, first + 1, 2.6)}${drawDrop(0, 9, first + 1, 2.6)}`

/** A flat gingerbread cookie with a white line of icing along its edge. */
const drawIcedCookie = (path: string, decoration: string) =>
  `<path d="${path}" transform="translate(0 3)" fill="${GINGERBREAD[2]}" stroke="${GINGERBREAD[2]}" stroke-width="6" stroke-linejoin="round"/>
  <path d="${path}" fill="${GINGERBREAD[1]}" stroke="${GINGERBREAD[1]}" stroke-width="6" stroke-linejoin="round"/>
  <path d="${path}" transform="scale(.860)" ${ICING} stroke-width="2.800"/>${decoration}`

/**
 * This outline and the next two lie around the origin, because drawIcedCookie shrinks them towards
 * that point for the line of icing: the tip at y 40 moves to 34.4. An outline off centre would get
 * a lopsided margin of dough.
 */
const HEART = 'M0 40C-22 22-42 8-42-12-42-34-12-40 0-20 12-40 42-34 42-12 42 8 22 22 0 40z'
const TREE = 'M0-44L18-20H10L27 4H17L34 30H8V42H-8V30H-34L-17 4H-27L-10-20H-18z'
const STAR = 'M0-43L12-15 42-13 19 7 27 37 0 21-27 37-19 7-42-13-12-15z'

const gingerbreadHeart = (first: number) =>
  drawIcedCookie(
    HEART,
    `${drawAround(5, 7, () => `<ellipse rx="4" ry="5.500" fill="${icingColors[first % 4]}"/>`)}<circle r="3.500" fill="#fffaf2"/>
    <path d="M-20-8Q-16 6-8 14M20-8Q16 6 8 14" ${ICING} stroke-width="2" stroke-dasharray=".1 5"/>`,
  )
/**
 * Six drops share four colours, so the last two repeat the first two: first at 2 gives 2, 3, 0, 1,
 * 2, 3.
 */
const gingerbreadTree = (first: number) =>
  drawIcedCookie(
    TREE,
    `<path d="M-8-19Q0-13 9-21M-14 4Q0 13 16 1" ${ICING} stroke-width="2"/>
    ${drawDrop(0, -28, first)}${drawDrop(-7, -4, first + 1)}${drawDrop(8, -6, first + 2)}${drawDrop(-14, 19, first + 3)}${drawDrop(1, 17, first)}${drawDrop(15, 19, first + 1)}`,
  )
const gingerbreadStar = (first: number) =>
  drawIcedCookie(
    STAR,
    `${drawAround(5, 11, () => `<path d="M0 8V-9M-4-5L0-1 4-5" ${ICING} stroke-width="2"/>`)}${drawDrop(0, 0, first, 4)}`,
  )

const gingerbreadCookies = [gingerbreadMan, gingerbreadHeart, gingerbreadTree, gingerbreadMan, gingerbreadStar]

/** Candy along the edge of a gingerbread house's roof. */
const drawRoofCandy = (first: number) =>
  repeat(7, (i) => drawDrop(14 + i * 12, 50.5, i + first, 4)) +
  repeat(3, (row) => repeat(4 - row, (i) => drawDrop(32 + row * 6 + i * 12, 41 - row * 10, i + row + first, 2.6)))

function drawGingerbreadHouse({ random }: Look) {
  const first = Math.floor(random() * 4)
  // Two steps apart in a list of four, door and shutters never share a colour: first at 3 gives
  // the shutters index 1.
  const [door, shutter] = [icingColors[first], icingColors[(first + 2) % 4]]
  const drawWindow = (x: number) =>
    `<rect x="${x - 7}" y="60" width="14" height="13" rx="2" fill="#ffe9a3" stroke="#fffaf2" stroke-width="2"/><path d="M${x} 60v13M${x - 7} 66.500h14" stroke="#fffaf2" stroke-width="1.500"/>
    <path d="M${x - 10.5} 60v13M${x + 10.5} 60v13" stroke="${shutter}" stroke-width="3" stroke-linecap="round"/>`
  // The chimney is written before the roof, which hides its foot, and the roof in turn covers the
  // peak of the wall. Icing and candy have to follow the roof they lie on.
  return `${createGradient('wall', GINGERBREAD)}${createGradient('roof', ['#a4622f', '#7d4520'], true)}
    <path d="M66 8h11v24H66z" fill="${GINGERBREAD[2]}"/><path d="M64 9q0-5 4-5h8q4 0 4 5 0 4-4 2-3 3-6 0-5 3-6-2z" fill="#fffaf2"/>
    <path d="M16 50L50 14 84 50V92H16z" fill="url(#wall)"/>
    ${drawWindow(29)}${drawWindow(71)}
    <path d="M42 92V70q0-9 8-9t8 9V92z" fill="${door}" stroke="#fffaf2" stroke-width="2.200"/><circle cx="54" cy="79" r="1.600" fill="#fffaf2"/>
    <path d="M50 6L4 50q-1 5 5 5h82q6 0 5-5z" fill="url(#roof)"/>
    <path d="M50 6L4 50q-1 5 3 5 4 0 4-4 2 8 7 7 5-1 5-7 3 11 8 10 5-1 5-9 3 7 7 7t7-7q2 10 7 10 4 0 6-11 2 8 7 8 5 0 6-8 2 6 6 6 5 0 5-7 2 5 6 5 5-1 3-5L50 6z" fill="none" stroke="#fffaf2" stroke-width="3.500" stroke-linejoin="round"/>
    ${drawRoofCandy(first)}
    <path d="M8 93q3-7 10-4 6-5 12 0 5-4 10 1h20q5-5 10-1 6-5 12 0 7-3 10 4z" fill="#fffaf2"/>`
}

function drawCookie({ crust, topping, random }: Look) {
  // Made once and used for both copies, as a second call would take new random values and the
  // cookie would no longer match its shadow.
  const edge = createUnevenCircle(44, random)
  return `${createRoundGradient('cookie', crust)}<path d="${edge}" transform="translate(0 2.500)" fill="${crust[2]}"/><path d="${edge}" fill="url(#cookie)"/>
    <path d="M-26 10q8-4 13 2t14 0M6-26q7 6 16 3M-12-18q5 5 4 10" fill="none" stroke="${crust[2]}" stroke-width="1.800" stroke-linecap="round" opacity=".5"/>
    ${drawBits(topping, 11, 36, random, 1.25)}`
}

/** A stack of cookies, and one that leans against it. */
function drawCookieStack(look: Look) {
  const { crust, random } = look
  const flat = repeat(5, (i) => {
    const [x, y] = [57 + (i % 2 ? 2 : -2), 84 - i * 10]
    return `<rect x="${x - 29}" y="${y - 5}" width="58" height="13" rx="6.500" fill="${crust[2]}"/><rect x="${x - 29}" y="${y - 6}" width="58" height="10" rx="5" fill="${crust[1]}"/>${repeat(3, () => `<ellipse cx="${(x - 20 + random() * 40).toFixed(1)}" cy="${y - 1}" rx="3" ry="2" fill="${getBitColors(look.topping)[1]}"/>`)}`
  })
  // Squashes the round cookie into the upper face of the stack. Its radius of 44 times 0.66 is 29,
  // half the width of the flat cookies, and x 55 is the centre of the fifth, so another count
  // needs another position.
  const top = `<g transform="translate(55 39) scale(.660 .240)">${drawCookie(look)}</g>`
  // A second call gives this cookie its own edge and bits. The gradient cookie is then defined
  // twice with the same crust colours, so it makes no difference which one a shape finds.
  return `${flat}${top}${at(25, 68, drawCookie(look), 0.56, -14)}`
}

/** A piped butter cookie with jam or chocolate in the middle. */
function drawButterCookie({ crust, topping, random }: Look) {
  const [jam, dark] = getBitColors(topping)
  const ridge = `<path d="M-8 12C-12-2-7-17 3-18 12-16 11 4 4 13z" fill="${crust[1]}"/><path d="M-6 10C-9-2-5-14 2-15 8-13 7 2 2 10z" fill="${crust[0]}"/><path d="M9-8q2 10-4 19" fill="none" stroke="${crust[2]}" stroke-width="1.800" opacity=".6"/>`
  return `<circle r="36" cy="2" fill="${crust[2]}"/>${drawAround(11, 25, () => ridge, random() * 30)}
    <circle r="11" fill="${dark}"/><circle r="9.500" cy="-1" fill="${jam}"/><ellipse cx="-3" cy="-4" rx="3" ry="1.800" fill="#fff" opacity=".6"/>`
}

/**
 * Squares are 19 apart and start at -38, half of 4 * 19, so another count also needs a new start
 * and a larger or smaller dough around them.
 */
const CHECKERBOARD_SIZE = 4
/** A square cookie made from two doughs, in the pattern of a checkerboard. */
function drawCheckerboard({ flavor, colors }: Look) {
  const dark = flavor === 'matcha' ? colors : (['#a06a45', '#7d4a2c', '#54301b'] as const)
  const squares = repeat(CHECKERBOARD_SIZE ** 2, (i) => {
    // Counts along the rows: i = 6 is column 2, row 1, and the odd sum 3 makes the square dark.
    const [column, row] = [i % CHECKERBOARD_SIZE, Math.floor(i / CHECKERBOARD_SIZE)]
    const color = (column + row) % 2 ? dark[1] : '#f8dca6'
    // Squares are 0.3 larger than their spacing, so no thin lines of the dough below show between
    // them.
    return `<rect x="${column * 19 - 38}" y="${row * 19 - 38}" width="19.300" height="19.300" fill="${color}"/>`
  })
  return `<rect x="-40" y="-37" width="80" height="80" rx="6" fill="#b98248"/><rect x="-40" y="-40" width="80" height="80" rx="6" fill="#e5b975"/>${squares}
    <path d="M-38-38H38" stroke="#fff" stroke-width="2" opacity=".35"/>`
}

/** A macaron from the side: 44 units wide and 30 high. */
const drawMacaron = ([light, middle, dark]: Colors, filling: string) =>
  `<rect x="-20" y="-3.500" width="40" height="8" rx="3.500" fill="${filling}"/>
  <path d="M-22-3C-23-19 23-19 22-3z" fill="${middle}"/><path d="M-17-7C-15-15 0-16 8-14-4-13-13-11-17-7z" fill="${light}" opacity=".9"/>
  <path d="M-22-3q2 3 5 1 3 2 6 0 3 2 6 0 3 2 6 0 3 2 6 0 3 2 6 0 3 2 5-1 2 2 4 0v-3h-44z" fill="${dark}" opacity=".75"/>
  <path d="M-22 5C-22 15 22 15 22 5z" fill="${middle}"/><path d="M-22 4q2-3 5-1 3-2 6 0 3-2 6 0 3-2 6 0 3-2 6 0 3-2 6 0 3-2 5 1 2-2 4 0v3h-44z" fill="${dark}" opacity=".75"/>`

const macaronFlavors: Colors[] = [
  ['#ffdfe6', '#f7a8b8', '#dd7089'],
  ['#e4f0c4', '#b3cf78', '#86a94e'],
  ['#fff3c2', '#fbdc7a', '#e2b13c'],
  ['#ece2f7', '#c3a8e0', '#936fbb'],
]

function drawMacaronTower({ colors, random }: Look) {
  const first = Math.floor(random() * 4)
  // Even numbers take the look's own colours, odd ones a flavour from the list. The tower uses
  // just 0, 1 and 2, so its two contrasting macarons are both number 1 and match: first at 3 wraps
  // to index 0.
  const piece = (x: number, y: number, i: number) =>
    at(x, y, drawMacaron(i % 2 ? macaronFlavors[(first + i) % 4] : colors, '#fffaf2'), 0.78)
  // At 0.78 a macaron is about 34 wide and 23 high, slightly more than the steps of 32 and 22, so
  // neighbours touch. Rows are written from the bottom up.
  return (
    [18, 50, 82].map((x, i) => piece(x, 82, i)).join('') +
    [34, 66].map((x, i) => piece(x, 60, i + 1)).join('') +
    piece(50, 38, 0)
  )
}

/** The outline of a madeleine: narrow at the top, with a scalloped edge at the bottom. */
const SHELL =
  'M0-44C9-44 14-38 18-28L37 8Q43 22 33 27 31 38 21 37 16 46 7 42 0 48-7 42-16 46-21 37-31 38-33 27-43 22-37 8L-18-28C-14-38-9-44 0-44z'

const drawMadeleine = ({ crust }: Look) =>
  `${createRoundGradient('shell', [crust[0], crust[1], crust[1], crust[2]])}<path d="${SHELL}" transform="translate(0 3)" fill="${crust[2]}"/><path d="${SHELL}" fill="url(#shell)"/>
  <path d="M0-36V40M-3-35Q-12 2-14 38M3-35Q12 2 14 38M-6-33Q-20-4-27 30M6-33Q20-4 27 30" fill="none" stroke="${crust[2]}" stroke-width="2.200" opacity=".6" stroke-linecap="round"/>
  <path d="M-3-20Q-7 10-7 37M4-20Q8 10 8 37M-10-16Q-17 10-20 32M11-16Q18 10 21 32M-18-8Q-27 10-32 20M19-8Q28 10 33 20" fill="none" stroke="#fff" stroke-width="2.600" opacity=".38" stroke-linecap="round"/>`

/** Cookies and other small bakes that keep for days. */
export const cookies = {
  cookie: { front: drawCookieStack, above: drawCookie, serving: 'small' },
  butterCookie: { above: drawButterCookie, serving: 'small' },
  checkerboard: { above: drawCheckerboard, serving: 'small' },
  gingerbread: {
    above: ({ random }) => {
      // Twenty values cover each pairing of five list entries and four colours exactly once, as 5
      // and 4 share no factor. For 13, the remainder by 5 is 3, a man, and by 4 is 1, the second
      // colour.
      const first = Math.floor(random() * 20)
      return gingerbreadCookies[first % gingerbreadCookies.length](first)
    },
    serving: 'small',
  },
  gingerbreadHouse: { front: drawGingerbreadHouse },
  macaron: {
    front: drawMacaronTower,
    // The side view serves here too, since it is already centred on the origin; 1.9 makes it about
    // 84 wide.
    above: ({ colors }) => at(0, 0, drawMacaron(colors, '#fffaf2'), 1.9),
    serving: 'small',
  },
  madeleine: { above: drawMadeleine, serving: 'small' },
} satisfies Record<string, BakedGood>
