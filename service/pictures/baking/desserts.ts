/*
 * Draws puddings, pancakes, waffles and other desserts as SVG markup, from the front around x 50
 * or from above around the origin. The topping decides much of a picture: pudding stays bare
 * unless it is fruit, pancakes and waffles fall back to butter, and a vanilla doughnut looks up
 * its glaze by it. Stacks are written from the lowest piece up, so that upper ones cover lower
 * ones. The waffle stack reuses the view from above, turned and flattened. Some random values go
 * into parts that end up unused.
 */
import type { BakedGood } from './bakedGood'
import {
  at,
  createGradient,
  createRoundGradient,
  createWavyCircle,
  drawAround,
  drawShine,
  type Look,
  repeat,
} from './paint'
import { drawFruit, drawSprinkles, drawTopping, isFruit } from './toppings'

/** A dessert in a glass, in layers. */
const drawGlass = ({ colors: [light, middle, dark], topping }: Look) =>
  `${createGradient('shine', ['#ffffff66', '#ffffff00', '#ffffff33'])}
  <path d="M24 30l5 56c0 4 9 7 21 7s21-3 21-7l5-56z" fill="${light}"/>
  <path d="M27 62l2 24c0 4 9 7 21 7s21-3 21-7l2-24c-8 6-38 6-46 0z" fill="${middle}"/>
  <path d="M25 45l1 9c9 6 39 6 48 0l1-9c-9 6-41 6-50 0z" fill="${dark}"/>
  <path d="M24 30l5 56c0 4 9 7 21 7s21-3 21-7l5-56z" fill="url(#shine)"/>
  <ellipse cx="50" cy="30" rx="26" ry="8" fill="#fff"/>
  ${at(38, 24, drawFruit(topping), 1.05, -10)}${at(61, 25, drawFruit(topping), 1.05, 12)}${at(50, 18, drawFruit(topping), 1.05)}`

/** A glass from above, with fruit on cream. */
const drawGlassFromAbove = ({ colors: [light, middle], topping, random }: Look) =>
  `${createRoundGradient('cream', ['#fff', light, middle])}<circle r="46" fill="#e3edf2"/><circle r="46" fill="none" stroke="#fff" stroke-width="3"/><circle r="40" fill="url(#cream)"/>
  ${drawAround(6, 21, () => at(0, 0, drawFruit(topping), 1.2), random() * 60)}${at(0, 0, drawFruit(topping), 1.2)}`

/** A caramel pudding turned out of its cup. */
const drawPudding = ({ colors: [light, middle, dark], topping }: Look) =>
  `${createGradient('pudding', [middle, light, middle, dark])}${createGradient('caramel', ['#7a3a14', '#c46e22', '#7a3a14'])}
  <ellipse cx="50" cy="86" rx="47" ry="9" fill="#b5641f"/><ellipse cx="44" cy="85" rx="34" ry="5" fill="#d58a3c" opacity=".7"/>
  <path d="M26 40L13 82q2 9 37 9t37-9L74 40z" fill="url(#pudding)"/>
  <path d="M26 40q-2 9-4 15 3 7 7 1 2 12 7 5 4-8 8 0 3 14 8 3 3-7 7-1 4 9 8-1 3-8 6-3 4 3 4-3L74 40z" fill="url(#caramel)"/>
  <ellipse cx="50" cy="40" rx="24" ry="8" fill="#a8561c"/><ellipse cx="43" cy="38" rx="11" ry="2.800" fill="#fff" opacity=".45"/>
  ${isFruit(topping) ? at(52, 33, drawTopping(topping), 1.1) : ''}`

/**
 * Nested discs leave rings: caramel up to radius 33, the light colour to 37, the middle one to 39,
 * then the plate to 46. Random is called only for fruit.
 */
const drawPuddingFromAbove = ({ colors: [light, middle], topping, random }: Look) =>
  `${createRoundGradient('caramel', ['#e09a48', '#b5641f', '#8a4216'])}<circle r="46" fill="#fff"/><circle r="46" fill="none" stroke="#e88a7a" stroke-width="3"/><circle r="39" fill="${middle}"/><circle r="37" fill="${light}"/><circle r="33" fill="url(#caramel)"/>${drawShine(36, 0.6)}
  ${isFruit(topping) ? at(5, 8, drawTopping(topping), 1.5, random() * 60) : ''}`

/** Colors of a pancake: top, edge and shadow. */
const PANCAKE = ['#e0994d', '#fbe3ab', '#b87431']

function drawPancakes({ topping, random }: Look) {
  const count = 4 + Math.floor(random() * 2)
  // Marks the upper face of the stack: 44 for four pancakes, 33.5 for five, which is 1.5 above the
  // centre of the uppermost ellipse. The 10.5 has to equal the spacing in the stack, or syrup and
  // topping would float or sink.
  const top = 86 - count * 10.5
  const stack = repeat(count, (i) => {
    const [x, y] = [50 + (i % 2 ? 1.5 : -1.5), 82 - i * 10.5]
    return `<rect x="${x - 40}" y="${y - 6}" width="80" height="15" rx="7.500" fill="${PANCAKE[2]}"/><rect x="${x - 39.5}" y="${y - 5}" width="79" height="11" rx="5.500" fill="${PANCAKE[1]}"/><ellipse cx="${x}" cy="${y - 5}" rx="40" ry="8" fill="${PANCAKE[0]}"/>`
  })
  const butter =
    '<path d="M-13-2L2 4v8L-13 6z" fill="#f6d469"/><path d="M2 4L15-3v8L2 12z" fill="#e9bf4c"/><path d="M-13-2L1-9 15-3 2 4z" fill="#fff0a8"/>'
  const fruit = `${at(-13, 1, drawTopping(topping), 1.05)}${at(13, 1, drawTopping(topping), 1.05)}${at(0, 4, drawTopping(topping), 1.1)}${at(0, -7, drawTopping(topping), 1.05)}`
  // After its starting point the syrup uses relative commands, so the whole shape, drips included,
  // moves along with top.
  return `${stack}<path d="M18 ${top + 2}q0-8 32-8t32 8q2 8-3 8-4 0-4-4-2 24-7 24t-5-20q-4 5-8 1-3 12-7 12t-4-12q-7 4-11-1-2 18-6 18t-4-18q-9 2-13-8z" fill="#c9762b" opacity=".82"/>
    <path d="M28 ${top - 1}q9-4 22-4" fill="none" stroke="#fff" stroke-width="2.500" stroke-linecap="round" opacity=".5"/>
    ${at(50, top - 3, isFruit(topping) ? fruit : butter)}`
}

const drawPancakeFromAbove = ({ topping, random }: Look) => {
  // Worked out even when butter is shown, so a random value is used either way.
  const fruit = drawAround(5, 14, () => at(0, 0, drawTopping(topping), 1), random() * 70)
  const butter =
    '<rect x="-11" y="-9" width="22" height="20" rx="4" fill="#e9bf4c"/><rect x="-11" y="-11" width="22" height="19" rx="4" fill="#fff0a8"/>'
  return `${createRoundGradient('pancake', ['#f0b566', '#dd954a', '#c27a35'])}<circle r="47" cy="3" fill="${PANCAKE[2]}"/><circle r="47" fill="${PANCAKE[1]}"/><circle r="43" fill="url(#pancake)"/>
    <path d="${createWavyCircle(27, 7, 6)}" fill="#b5641f" opacity=".65"/><path d="M-20-8Q-14-19-3-20" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".5"/>${isFruit(topping) ? fruit : butter}`
}

/**
 * Pockets are 16 wide and 20 apart, so four span 3 * 20 + 16 = 76, centred by the start at -38.
 * Another count needs another start.
 */
const WAFFLE_ROWS = 4

function drawWaffle({ flavor, crust, topping, random }: Look) {
  const [light, middle, dark] = flavor === 'cocoa' ? ['#b07a52', '#80502f', '#54301b'] : crust
  const pockets = repeat(WAFFLE_ROWS ** 2, (i) => {
    const [x, y] = [(i % WAFFLE_ROWS) * 20 - 38, Math.floor(i / WAFFLE_ROWS) * 20 - 38]
    // The lighter square leaves 2 units of the dark one at the left and 4 at the top, a shadow
    // that makes the pocket look deep.
    return `<rect x="${x}" y="${y}" width="16" height="16" rx="3" fill="${dark}"/><rect x="${x + 2}" y="${y + 4}" width="14" height="12" rx="2.500" fill="${middle}"/>`
  })
  // Toppings other than fruit become butter. Each piece gets its own turn, between -30 and 30.
  const toppings = [
    [-12, -8],
    [12, -10],
    [0, 10],
  ].map(([x, y]) => at(x, y, drawTopping(isFruit(topping) ? topping : 'butter'), 1.2, random() * 60 - 30))
  return `${createRoundGradient('waffle', [light, light, middle])}<rect x="-45" y="-41" width="90" height="90" rx="14" fill="${dark}"/><rect x="-45" y="-45" width="90" height="90" rx="14" fill="url(#waffle)"/>
    ${pockets}<path d="${createWavyCircle(22, 6, 5)}" fill="${isFruit(topping) ? '#fffdf6' : '#b5641f'}" opacity="${isFruit(topping) ? 0.95 : 0.6}"/>${toppings.join('')}`
}

/** Three waffles on top of each other, the upper one with fruit or butter. */
function drawWaffleStack(look: Look) {
  // SVG applies this list from right to left: the drawing is turned first and flattened
  // afterwards. The other way round, the flattened waffle itself would be tilted.
  const layFlat = (y: number, turn: number, drawing: string) =>
    `<g transform="translate(50 ${y}) scale(.860 .400) rotate(${turn})">${drawing}</g>`
  // A plain slab 7 units lower, with the same turn so that the corners line up, gives the waffle
  // its thickness.
  const drawLayer = (y: number, turn: number, topping: Look['topping']) =>
    `${layFlat(y + 7, turn, `<rect x="-45" y="-45" width="90" height="90" rx="14" fill="${look.crust[2]}"/>`)}${layFlat(y, turn, drawWaffle({ ...look, topping }))}`
  // Turns of 38, 54 and 45 let the corners of the lower waffles stick out.
  return `${drawLayer(70, 38, 'butter')}${drawLayer(60, 54, 'butter')}${drawLayer(49, 45, look.topping)}`
}

const glazeColors = {
  'chocolate-bar': ['#8a5636', '#5a3019'],
  strawberry: ['#ffc2d0', '#f08aa4'],
  lemon: ['#fff0a0', '#f0cc5a'],
  'kiwi-fruit': ['#d5e6a0', '#a5c45f'],
}

/**
 * Adds a round hole to a closed outline. It takes two half circles, since an arc that ends where
 * it starts draws nothing: with inner at 14 they run from -14 to 14 and back. Both users set the
 * evenodd rule, which keeps the hole empty whichever way the outlines run.
 */
const createRing = (outer: string, inner: number) =>
  `${outer}M${-inner} 0a${inner} ${inner} 0 1 1 ${2 * inner} 0a${inner} ${inner} 0 1 1 ${-2 * inner} 0z`

function drawDoughnut({ flavor, colors, topping, random }: Look) {
  // Despite the cast, the lookup gives undefined for a vanilla doughnut whose topping isn't
  // listed, and that selects sugar below. Other flavours take their first two colours, so they
  // always have a glaze.
  const glaze = flavor === 'vanilla' ? glazeColors[topping as keyof typeof glazeColors] : colors.slice(0, 2)
  // Runs for glazed doughnuts too, so 120 random values are gone before the icing makes its
  // choice.
  const sugar = repeat(60, () => {
    // Keeps the grains between 17 and 41 from the centre, clear of the hole at 12 and the rim at
    // 45.
    const [angle, distance] = [random() * 2 * Math.PI, 17 + random() * 24]
    return `<circle cx="${(distance * Math.cos(angle)).toFixed(1)}" cy="${(distance * Math.sin(angle)).toFixed(1)}" r="1" fill="#fff" opacity=".9"/>`
  })
  // The glaze has a hole of 14 against 12 in the dough, so a narrow ring of dough stays visible
  // inside.
  const icing = glaze
    ? `${createRoundGradient('glaze', glaze)}<path d="${createRing(createWavyCircle(38, 9, 3.5), 14)}" fill="url(#glaze)" fill-rule="evenodd"/>${random() < 0.65 ? drawSprinkles(24, 34, random, 19) : drawAround(9, 26, () => '<path d="M-5-8Q3 0-3 9" fill="none" stroke="#fffdf9" stroke-width="2.500" stroke-linecap="round"/>')}`
    : sugar
  return `<radialGradient id="dough"><stop offset=".2" stop-color="#b56c2b"/><stop offset=".5" stop-color="#efb564"/><stop offset=".8" stop-color="#e0994a"/><stop offset="1" stop-color="#a8602a"/></radialGradient>
    <path d="${createRing('M-45 0a45 45 0 1 0 90 0a45 45 0 1 0 -90 0z', 12)}" fill="url(#dough)" fill-rule="evenodd"/>${icing}
    <path d="M-28-14A31 31 0 0 1-10-29" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".5"/>`
}

/** Desserts, and sweet things from the pan. */
export const desserts = {
  glass: { front: drawGlass, above: drawGlassFromAbove, serving: 'small' },
  custard: { front: drawPudding, above: drawPuddingFromAbove, serving: 'small' },
  pancakes: { front: drawPancakes, above: drawPancakeFromAbove, serving: 'whole' },
  waffle: { front: drawWaffleStack, above: drawWaffle, serving: 'small' },
  doughnut: { above: drawDoughnut, serving: 'small' },
} satisfies Record<string, BakedGood>
