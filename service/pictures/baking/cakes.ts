/*
 * Draws cakes as strings of SVG markup, seen from the front or from above. Front views are laid
 * out around x 50 in a field of about 100 units, while views from above are centred on the origin.
 * A function takes a look, reads its colours, topping or random source, and joins gradients and
 * shapes into one string, where later shapes cover earlier ones. Shapes refer to gradients by id,
 * so those have to be written into the same picture. Random values are used in the order the code
 * runs, so moving a call changes the outcome of the others.
 */
import type { BakedGood } from './bakedGood'
import {
  at,
  type Colors,
  createGradient,
  createRoundGradient,
  createUnevenCircle,
  createWavyCircle,
  drawAround,
  drawShine,
  type Look,
  repeat,
  scatter,
} from './paint'
import { drawFruit, drawFruitRing, drawRosette, drawSprinkles, isFruit } from './toppings'

/** The side of a layer cake: `creamed` all over, `naked` with visible layers, or with `drips` down the side. */
const cakeSides = {
  // The three sides share the body's outline: straight down from y 40 to 78 at x 10 and 90, then a
  // curve to 93. Its flat upper edge stays bare, and the caller has to cover it with the ellipse
  // of the top.
  creamed: ([light, middle, dark]: Colors) =>
    `${createGradient('side', [middle, light, middle, dark])}${createGradient('cream', ['#fff', '#fff', '#f3e3d8'])}
    <path d="M10 40v38c0 8 18 15 40 15s40-7 40-15V40z" fill="url(#side)"/>
    <path d="M10 59c0 8 18 15 40 15s40-7 40-15v6c0 8-18 15-40 15S10 73 10 65z" fill="url(#cream)"/>
    <path d="M10 40v10c2 5 6 3 8 1 3 8 9 8 12 4 3 9 11 9 14 2 4 8 12 7 14 0 4 6 11 4 13-3 4 4 9 3 11-3 3 3 7 2 8-2V40z" fill="url(#cream)"/>`,
  // Cream fills the whole body first, and three bands of sponge go over it, so it shows in the
  // gaps. For y 60 a band runs from 59 to 67 at the edge. The last would end at 82, below the
  // body's corner at 78, so it is moved up by 3.5.
  naked: ([light, middle, dark]: Colors) =>
    `${createGradient('side', [middle, light, middle, dark])}${createGradient('cream', ['#fff', '#fff', '#f3e3d8'])}
    <path d="M10 40v38c0 8 18 15 40 15s40-7 40-15V40z" fill="url(#cream)"/>
    ${[45, 60, 75].map((y) => `<path d="M10.500 ${y - 1}c0 8 18 15 39.500 15s39.500-7 39.500-15v8c0 8-18 15-39.500 15S10.500 ${y + 15} 10.500 ${y + 7}z" fill="url(#side)" ${y === 75 ? 'transform="translate(0 -3.500)"' : ''}/>`).join('')}`,
  drips: ([light, middle, dark]: Colors) =>
    `${createGradient('side', ['#fff', '#fffdf9', '#fff', '#f0e0d4'])}${createGradient('drip', [middle, dark])}
    <path d="M10 40v38c0 8 18 15 40 15s40-7 40-15V40z" fill="url(#side)"/><path d="M10 76c0 9 18 15 40 15s40-6 40-15v3c0 8-18 15-40 15S10 87 10 79z" fill="${light}"/>
    <path d="M10 40v13q3 6 6 0v-2q3-2 5 2v11q3 6 7 0V56q4-2 6 1v15q4 6 8 0V59q4-2 7 0v8q4 6 8 0v-7q4-3 7-1v14q4 6 7 0V56q4-3 6-1v8q3 5 6 0V50q3-3 5 0v5q2 3 2-2V40z" fill="url(#drip)"/>`,
}
type CakeSide = keyof typeof cakeSides

function drawLayerCake({ flavor, colors, topping, random }: Look) {
  if (random() < 0.25) return drawSlicedCake({ colors, topping })
  // Cream flavour allows just the naked side, and further down that side gets fixed sponge colours
  // instead of the look's own. A random value is used up even with a single side to choose from.
  const sides: CakeSide[] = flavor === 'cream' ? ['naked'] : ['creamed', 'naked', 'drips']
  const side = sides[Math.floor(random() * sides.length)]
  // With drips the whole top has the middle colour, in which the icing's gradient begins, and the
  // light colour lies over it at 0.35 opacity. Otherwise white remains as a rim around a solid
  // disc.
  const top = side === 'drips' ? colors[1] : '#fff'
  return `${cakeSides[side](flavor === 'cream' ? ['#fff3d6', '#f2cd8b', '#d39b52'] : colors)}
    <ellipse cx="50" cy="40" rx="40" ry="14" fill="${top}"/><ellipse cx="50" cy="39.500" rx="34" ry="11" fill="${colors[0]}" opacity="${side === 'drips' ? 0.35 : 1}"/>
    ${drawFruitRing(topping, 9, [50, 34, 29, 8.5], 0.82)}${drawFruitRing(topping, 4, [50, 30, 10, 3], 0.86)}`
}

const candleColors = ['#f26d7d', '#7cb8f0', '#ffd257', '#7cc8a0', '#c79bf0']

/** A layer cake with burning candles. */
function drawBirthdayCake(look: Look) {
  const { colors, topping, random } = look
  // Shifts the list instead of drawing a colour per candle, so no two candles share one: with
  // first at 3 the indexes run 3, 4, 0, 1, 2.
  const first = Math.floor(random() * candleColors.length)
  const candles = [26, 38, 50, 62, 74].map((x, i) => {
    // Outer candles stand higher in the picture, which reads as further back on the round top: x
    // 50 gives 38, x 26 gives 38 - 24 / 8 = 35. Flame and stripes are measured from this foot.
    const bottom = 38 - Math.abs(x - 50) / 8
    return `<ellipse cx="${x}" cy="${bottom - 25}" rx="2.400" ry="4" fill="#ffc23d"/><ellipse cx="${x}" cy="${bottom - 24}" rx="1.100" ry="2" fill="#fff4c2"/>
      <rect x="${x - 1.8}" y="${bottom - 20}" width="3.600" height="20" rx="1.500" fill="${candleColors[(i + first) % 5]}"/><path d="M${x - 1.8} ${bottom - 14}l3.600-3M${x - 1.8} ${bottom - 7}l3.600-3" stroke="#fff" stroke-width="1.400"/>`
  })
  return `${cakeSides[random() < 0.5 ? 'creamed' : 'drips'](colors)}<ellipse cx="50" cy="40" rx="40" ry="14" fill="#fff"/><ellipse cx="50" cy="39.500" rx="34" ry="11" fill="${colors[0]}"/>
    ${candles.join('')}${drawFruitRing(topping, 13, [50, 41, 35, 10], 0.62)}`
}

/** Ways to decorate a cream cake, seen from above. */
const cakeDecorations = [
  /** Cream and fruit in turn along the edge, and fruit in the middle. */
  ({ topping }: Look) =>
    `${drawAround(12, 37, (i) => (i % 2 ? drawRosette() : at(0, 0, drawFruit(topping), 0.78)))}${drawAround(6, 13, () => at(0, 0, drawFruit(topping), 0.9))}${at(0, 0, drawFruit(topping), 0.9)}`,
  /** The same along the edge, and sprinkles in the middle. */
  ({ topping, random }: Look) =>
    `${drawAround(12, 37, (i) => (i % 2 ? drawRosette() : at(0, 0, drawFruit(topping), 0.78)))}${drawSprinkles(26, 23, random)}`,
  /** A crescent of fruit on one side. */
  ({ topping, random }: Look) => {
    // Angles run from 100 to 262 degrees in steps of 27. As y points down in SVG, that leads from
    // the bottom past the left to the top: i = 3 gives 181 degrees, near -33, -0.6. Odd pieces
    // also get a rosette further in.
    const fruit = repeat(7, (i) => {
      const angle = ((i * 27 + 100) * Math.PI) / 180
      return `${at(33 * Math.cos(angle), 33 * Math.sin(angle), drawFruit(topping), 1.05, i * 40)}${i % 2 ? at(20 * Math.cos(angle), 20 * Math.sin(angle), drawRosette(), 0.7) : ''}`
    })
    return `${drawSprinkles(12, 40, random)}${fruit}`
  },
  /** Fruit all over. */
  ({ topping, random }: Look) =>
    `${drawAround(20, 42, () => at(0, 0, drawRosette(), 0.72))}${scatter(16, 32, random, () => at(0, 0, drawFruit(topping), 0.98))}`,
]

/** A cream cake seen from above. */
function drawCakeFromAbove(look: Look) {
  const [light, middle, dark] = look.colors
  const decorate = cakeDecorations[Math.floor(look.random() * cakeDecorations.length)]
  return `${createRoundGradient('top', ['#fff', light, middle])}<circle r="49" cy="1.500" fill="${dark}"/><circle r="49" fill="url(#top)"/>${decorate(look)}`
}

/** A wedge of cake, seen from the side: layers of sponge and cream, and fruit on top. */
function drawCakeSlice([light, middle, dark]: Colors, topping: Look['topping'], layers: string[]) {
  // The layers share a fixed height of 44, whatever their number: six get 7.33 each, four get 11.
  // The shading further down is drawn for this total.
  const height = 44 / layers.length
  const rows = repeat(layers.length, (i) => {
    const y = 44 + i * height
    // Two faces per layer meet at x 70: the long one falls by 8 on its way there, the short one
    // climbs by 16 to x 92. The extra 0.4 reaches under the next layer and hides hairline gaps.
    return `<path d="M8 ${y}L70 ${y + 8}V${y + 8 + height + 0.4}L8 ${y + height + 0.4}z" fill="${layers[i]}"/><path d="M70 ${y + 8}L92 ${y - 8}V${y - 8 + height + 0.4}L70 ${y + 8 + height + 0.4}z" fill="${layers[i]}"/>`
  })
  // Darkens just the short face, so it looks turned away from the light. It has to follow the
  // rows, or they would cover it.
  return `${rows}<path d="M70 52L92 36V80L70 96z" fill="${dark}" opacity=".28"/>
    <path d="M8 44L70 52 92 36Q84 25 68 24z" fill="${light}"/><path d="M8 44L70 52 92 36" fill="none" stroke="#fff" stroke-width="1.500" opacity=".7"/>
    <path d="M70 52L92 36Q90 31 86 29L64 43z" fill="${middle}" opacity=".5"/>
    ${at(73, 30, drawFruit(topping), 1.05)}${at(55, 36, drawFruit(topping), 0.7, 20)}`
}

const drawSlicedCake = ({ colors, topping }: Pick<Look, 'colors' | 'topping'>) =>
  drawCakeSlice(['#fffdf9', '#fff', colors[2]], topping, [
    '#fffdf9',
    colors[1],
    '#fffdf9',
    colors[1],
    '#fffdf9',
    colors[1],
  ])

/** A chiffon cake, turned out of its ring-shaped tin. Some have icing running down the side. */
function drawChiffon({ colors: [light, middle, dark], topping, random }: Look) {
  const icing = `<path d="M9 37C12 24 30 22 50 22S88 24 91 37q1 9-3 13-4 2-5-3-3 13-8 10-3-3-5-2-2 14-8 13-5-3-6-12-4 0-6 9-5 6-8-1-1-8-5-8-3 9-7 8-5-2-6-10-3-1-5 1-5 2-7-4-4 2-3-14z" fill="#fffdf9"/>
    <ellipse cx="50" cy="36" rx="36" ry="11" fill="${light}" opacity=".35"/>`
  const fruit = isFruit(topping) ? drawFruitRing(topping, 9, [50, 33, 28, 8], 0.75) : ''
  // The hole is written after the icing, so icing that spans the whole top still leaves it open.
  return `${createGradient('side', [dark, middle, light, middle, dark])}
    <path d="M8 38l6 42c1 7 17 12 36 12s35-5 36-12l6-42z" fill="url(#side)"/>
    <path d="M20 55l3 24M35 60l1 26M50 61v26M65 60l-1 26M80 55l-3 24" stroke="${dark}" stroke-opacity=".2" stroke-width="1.500" fill="none"/>
    <ellipse cx="50" cy="38" rx="42" ry="15" fill="${middle}"/><ellipse cx="50" cy="37" rx="39" ry="13" fill="${light}"/>
    ${random() < 0.5 ? icing : `<path d="M20 36q8-8 20-8M62 28q13 1 18 7M30 45q12 4 20 3" fill="none" stroke="${middle}" stroke-width="1.800" stroke-linecap="round"/>`}
    <ellipse cx="50" cy="37" rx="10" ry="3.600" fill="${dark}"/>${fruit}`
}

/** A chiffon cake from above: a ring with a cracked top, sometimes with cream and fruit. */
function drawChiffonFromAbove({ colors: [light, middle, dark], topping, random }: Look) {
  // About 70% of the cakes with a fruit topping get cream and fruit. For other toppings the check
  // stops before random is called, so the cracks take the first random value.
  const decoration =
    isFruit(topping) && random() < 0.7
      ? `<path d="M-36 4Q-38-28-4-34 36-34 35 2 32 36-2 35-34 34-36 4z" fill="none" stroke="#fffdf9" stroke-width="12" stroke-linecap="round"/>
        ${drawAround(8, 34, (i) => at(0, 0, drawFruit(topping), i % 2 ? 0.6 : 0.8))}`
      : drawAround(
          7,
          30,
          () =>
            `<path d="M-2 13q5-9 0-15t2-12" fill="none" stroke="${dark}" stroke-width="1.800" stroke-linecap="round" opacity=".5"/>`,
          random() * 40,
        )
  // The stops are uneven, so they are written by hand. By default offset 1 falls on the circle's
  // edge, which puts 0.2 at radius 9.8, just inside the hole's 10, and the lightest ring at 33.3.
  return `<radialGradient id="ring"><stop offset=".2" stop-color="${dark}"/><stop offset=".4" stop-color="${middle}"/><stop offset=".68" stop-color="${light}"/><stop offset=".92" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
    <circle r="49" fill="url(#ring)"/>${decoration}<circle r="10" fill="${dark}"/><circle r="8.500" cy="1" fill="#f4ece4"/>`
}

const BURNT: Colors = ['#b87038', '#8a4b22', '#5a2f18']

/**
 * Paper is written first, so the cake covers most of it and leaves 6 units on either side, plus
 * the zigzag edge that rises behind the top.
 */
const drawBasque = ({ colors: [light, middle, dark] }: Look) =>
  `${createGradient('side', [middle, light, middle, dark])}${createGradient('paper', ['#e9d3b4', '#fbf0dd', '#dcc09a'])}
  <path d="M6 34l6-8 5 7 7-9 6 7 7-9 7 8 6-9 7 8 7-8 7 9 6-7 7 9 5-7 5 9v44c0 8-20 14-44 14S6 86 6 78z" fill="url(#paper)"/>
  <path d="M12 44v32c0 8 17 14 38 14s38-6 38-14V44z" fill="url(#side)"/>
  <ellipse cx="50" cy="44" rx="38" ry="13" fill="${BURNT[2]}"/><ellipse cx="48" cy="43" rx="33" ry="10.500" fill="${BURNT[1]}"/>
  <ellipse cx="42" cy="41" rx="18" ry="4.500" fill="${BURNT[0]}" opacity=".7"/>`

/** A Basque cheesecake from above, in its crumpled baking paper. */
function drawBasqueFromAbove({ colors: [, middle], random }: Look) {
  // The count of 13 is also passed to both wavy circles of the paper, so creases and edge keep
  // step; change the three together.
  const folds = drawAround(13, 43, () => '<path d="M-4-5L0 6 4-4" fill="none" stroke="#cdb08a" stroke-width="1.500"/>')
  const spots = scatter(9, 30, random, (i) => `<ellipse rx="${5 + (i % 3) * 2}" ry="4" fill="#4a2412" opacity=".3"/>`)
  return `${createRoundGradient('burnt', ['#c98446', '#94532a', '#5a2f18'])}<path d="${createWavyCircle(48, 13, 3)}" fill="#dcc09a"/><path d="${createWavyCircle(46, 13, 3)}" fill="#f7ead4"/>${folds}
    <circle r="39.500" fill="${middle}"/><path d="${createUnevenCircle(37, random)}" fill="url(#burnt)"/>${spots}${drawShine(37, 0.3)}`
}

/**
 * Three layers in the light colour read as a single filling, 33 units deep, on a base of 11.
 * Repeating the colour makes that split, since drawCakeSlice gives its layers equal heights.
 */
const drawCheesecakeSlice = ({ colors, topping }: Look) =>
  drawCakeSlice([colors[0], colors[1], colors[2]], topping, [colors[0], colors[0], colors[0], '#c98a4a'])

/** A mousse cake with a mirror glaze. */
const drawMousseDome = ({ colors: [light, middle, dark], topping }: Look) =>
  `${createRoundGradient('glaze', [light, middle, dark])}<ellipse cx="50" cy="86" rx="45" ry="8" fill="#b9793f"/><ellipse cx="50" cy="84" rx="45" ry="8" fill="#e3ad6b"/>
  <path d="M9 80C6 42 26 24 50 24S94 42 91 80q-2 5-6 1-5 5-9 1-5 5-11 2-7 4-15 1-8 3-15-1-6 4-11-1-4 4-9 0-4 3-6-2z" fill="url(#glaze)"/>
  <path d="M22 54Q27 37 42 33" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".6"/>
  ${at(44, 25, drawFruit(topping), 0.95, -10)}${at(59, 24, drawFruit(topping), 0.95, 12)}${at(52, 16, drawFruit(topping), 0.9)}`

/**
 * Glaze of radius 44 leaves a rim of the base, which reaches 49. The dotted line consists of
 * dashes just 0.1 long, which round caps swell into dots as wide as the stroke.
 */
const drawMousseFromAbove = ({ colors, topping, random }: Look) =>
  `${createRoundGradient('glaze', [...colors])}<circle r="49" fill="#e3ad6b"/><path d="${createWavyCircle(44, 15, 2)}" fill="url(#glaze)"/>${drawShine(44, 0.6)}
  <path d="M-32 14A35 35 0 0 0 30 18" fill="none" stroke="#fffdf9" stroke-width="2" stroke-dasharray=".1 6" stroke-linecap="round"/>${drawAround(3, 8, () => at(0, 0, drawFruit(topping), 1.1), random() * 90)}`

/** Round cakes, and slices of them. */
export const cakes = {
  cake: { front: drawLayerCake, above: drawCakeFromAbove, serving: 'whole' },
  'birthday-cake': { front: drawBirthdayCake },
  shortcake: { front: drawSlicedCake, above: drawCakeFromAbove, serving: 'whole' },
  chiffon: { front: drawChiffon, above: drawChiffonFromAbove, serving: 'whole' },
  basque: { front: drawBasque, above: drawBasqueFromAbove, serving: 'whole' },
  cheesecake: { front: drawCheesecakeSlice, above: drawCakeFromAbove, serving: 'whole' },
  mousse: { front: drawMousseDome, above: drawMousseFromAbove, serving: 'whole' },
} satisfies Record<string, BakedGood>
