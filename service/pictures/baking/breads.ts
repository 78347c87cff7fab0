import type { BakedGood } from './bakedGood'
import { at, type Colors, createGradient, createRoundGradient, drawShine, type Look, repeat, scatter } from './paint'
import { drawBits, drawTopping, isFruit } from './toppings'

const getCrumbColor = ({ flavor, colors }: Look) =>
  ['vanilla', 'cream', 'caramel', 'lemon'].includes(flavor) ? '#fff0d0' : colors[0]

const SLICE = 'M-32 40V2C-44-4-42-36-20-38H20C42-36 44-4 32 2V40q0 4-4 4H-28q-4 0-4-4z'

/** A slice of toast, seen from above or leaning against the loaf. */
const drawToastSlice = (look: Look, isPlain = false) => {
  const hasFruit = !isPlain && isFruit(look.topping)
  const spread = `<path d="M-24 30V4C-32-2-32-28-16-30H16C32-28 32-2 24 4V30q-24 8-48 0z" fill="#fffaf0"/>${[
    [-12, -16],
    [11, -17],
    [-13, 4],
    [12, 3],
    [0, 21],
  ]
    .map(([x, y], i) => at(x, y, drawTopping(look.topping), 0.95, i * 40 - 60))
    .join('')}`
  const butter = at(
    2,
    -2,
    '<path d="M-16 4q6-14 18-12 18 2 15 12-2 9-16 8-16 2-17-8z" fill="#ffe58a" opacity=".8"/><rect x="-9" y="-9" width="18" height="16" rx="3" fill="#f2c94c"/><rect x="-9" y="-10" width="18" height="14" rx="3" fill="#fff0a8"/>',
  )
  return `<path d="${SLICE}" transform="translate(0 3)" fill="${look.crust[2]}"/><path d="${SLICE}" fill="${look.crust[1]}"/>
    <path d="${SLICE}" transform="translate(0 .500) scale(.880)" fill="${getCrumbColor(look)}"/>
    ${isPlain ? '' : hasFruit ? spread : butter}`
}

/** A loaf with three humps, and a slice in front of it. */
function drawLoaf(look: Look) {
  const { crust, random } = look
  const hump = (x: number) =>
    `<path d="M${x - 17} 48C${x - 24} 18 ${x + 24} 18 ${x + 17} 48z" fill="url(#top)"/><path d="M${x - 11} 33q4-8 13-7" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".4"/>`
  return `${createGradient('top', [crust[1], crust[2]], true)}${createGradient('side', [crust[0], crust[1]], true)}
    <path d="M4 44h92v42q0 6-6 6H10q-6 0-6-6z" fill="url(#side)"/>
    ${hump(20)}${hump(80)}${hump(50)}
    <path d="M4 48q15 7 31 0 15 7 30 0 16 7 31 0" fill="none" stroke="${crust[2]}" stroke-width="2" opacity=".5"/>
    ${random() < 0.6 ? at(24 + random() * 50, 71, drawToastSlice(look, true), 0.56, -6 + random() * 12) : ''}`
}

/** The parts of a croissant from the tips to the middle: distance from the center, and half the height. */
const croissantParts = [
  [38, 12],
  [30, 18],
  [21, 23],
  [11, 27],
]

function drawCroissant({ crust, topping }: Look) {
  const part = (x: number, height: number) =>
    `<g transform="translate(${x} ${(x * x) / 75 - 8}) rotate(${x * 0.95})"><ellipse rx="10.500" ry="${height}" fill="${crust[2]}"/><ellipse cy="-1.500" rx="9.300" ry="${height - 2}" fill="url(#layer)"/>
    <path d="M${x > 0 ? 3 : -3} ${-height * 0.7}Q${x > 0 ? 7 : -7} 0 ${x > 0 ? 3 : -3} ${height * 0.6}" fill="none" stroke="${crust[2]}" stroke-width="1" opacity=".5"/></g>`
  const chocolate =
    '<path d="M-34 3L-20-16M-24 9L-8-22M-10 12L6-25M4 13L18-20M17 11L30-11" stroke="#5a3019" stroke-width="3" stroke-linecap="round"/>'
  return `${createGradient('layer', ['#fbd28a', crust[1], '#c67a34'], true)}
    ${croissantParts.map(([x, height]) => part(-x, height) + part(x, height)).join('')}${part(0, 28.5)}
    <path d="M-6-29q7-5 13 1" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".5"/>
    ${topping === 'chocolate-bar' ? chocolate : ''}`
}

/** A long loaf with cuts across, 100 units wide. */
function drawBaguette({ crust, topping, random }: Look) {
  const cut = (x: number) =>
    `<g transform="translate(${x} 0) rotate(-24)"><ellipse rx="10.500" ry="4.600" fill="${crust[2]}"/><ellipse cy=".800" rx="9.500" ry="3.600" fill="#fdeac0"/></g>`
  const hasFilling = ['tomato', 'olive', 'herb'].includes(topping)
  return `${createGradient('crust', ['#f0b765', crust[1], crust[2]], true)}
    <path d="M-50 1C-46-16-20-15 0-15S46-16 50 1C46 17 20 16 0 16S-46 17-50 1z" fill="url(#crust)"/>
    ${[-33, -16, 1, 18, 34].map(cut).join('')}
    ${hasFilling ? [-25, -8, 9, 26].map((x, i) => at(x, i % 2 ? 5 : -4, drawTopping(topping), 0.42, i * 50)).join('') : ''}
    ${repeat(9, () => `<circle cx="${(random() * 80 - 40).toFixed(1)}" cy="${(random() * 16 - 10).toFixed(1)}" r=".900" fill="#fff" opacity=".7"/>`)}`
}

/** Three baguettes in a paper bag. */
function drawBaguettesInBag(look: Look) {
  const baguette = () => drawBaguette(look)
  return `${createGradient('bag', ['#d3ac7a', '#ecd0a6', '#d9b584'])}${at(33, 36, baguette(), 0.86, -100)}${at(69, 36, baguette(), 0.86, -78)}${at(51, 33, baguette(), 0.9, -88)}
    <path d="M20 46l5 3 5-3 5 3 5-3 5 3 5-3 5 3 5-3 5 3 5-3 5 3 5-3V92q0 3-4 3H24q-4 0-4-3z" fill="url(#bag)"/><path d="M30 48V95M70 48V95" stroke="#b98f5a" stroke-width="1.200" opacity=".6"/>
    <circle cx="50" cy="72" r="11" fill="#fff8ea"/><path d="M50 79V66M50 70q-5-1-5-5 5 0 5 5 0-5 5-5 0 4-5 5M50 76q-5-1-5-5 5 0 5 5 0-5 5-5 0 4-5 5" fill="none" stroke="#b56c2b" stroke-width="1.500"/>`
}

/** The path of a ring with a hole, around 0, 0. */
const createRing = (outer: number, inner: number) =>
  `M${-outer} 0a${outer} ${outer} 0 1 0 ${2 * outer} 0a${outer} ${outer} 0 1 0 ${-2 * outer} 0zM${-inner} 0a${inner} ${inner} 0 1 1 ${2 * inner} 0a${inner} ${inner} 0 1 1 ${-2 * inner} 0z`

const createRingGradient = (id: string, [light, middle, dark]: Colors) =>
  `<radialGradient id="${id}"><stop offset=".26" stop-color="${dark}"/><stop offset=".44" stop-color="${middle}"/><stop offset=".64" stop-color="${light}"/><stop offset=".84" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>`

const sesame = '<ellipse rx="2.600" ry="1.500" fill="#fff6df"/>'

function drawBagel({ crust, topping, random }: Look) {
  const hasBits = ['blueberries', 'cheese-wedge', 'chocolate-bar'].includes(topping)
  return `${createRingGradient('bagel', crust)}<path d="${createRing(45, 12)}" fill="url(#bagel)" fill-rule="evenodd"/>
    <path d="M-31-15A34 34 0 0 1-8-33" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".45"/>
    ${hasBits ? scatter(12, 38, random, () => drawBits(topping, 1, 1, random), 19) : scatter(26, 38, random, () => sesame, 18)}`
}

const PRETZEL =
  'M-18 33C-13 12 9 7 15-13C21-36 47-29 44-3C41 26 18 41 0 41C-18 41-41 26-44-3C-47-29-21-36-15-13C-9 7 13 12 18 33'

function drawPretzel({ topping, random }: Look) {
  const line = (color: string, width: number, more = '') =>
    `<path d="${PRETZEL}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`
  const salt = repeat(16, (i) => {
    const angle = ((i * 360) / 16 + random() * 8) * (Math.PI / 180)
    return `<rect x="${(40 * Math.sin(angle)).toFixed(1)}" y="${(4 - 33 * Math.cos(angle)).toFixed(1)}" width="3" height="3" rx=".800" fill="#fff"/>`
  })
  return `<g transform="translate(0 -3) scale(.940)">${line('#6d3312', 17)}${line('#a8571f', 14, 'transform="translate(0 -1)"')}${line('#e39a4d', 4, 'transform="translate(-1 -4)" opacity=".8"')}</g>
    ${topping === 'chocolate-bar' ? '<path d="M-36 16Q0 46 36 16L30 30Q0 50-30 30z" fill="#4a2616"/>' : ''}${salt}`
}

/** A bun with a crackled sugar crust. */
const drawPineappleBun = ({ crust }: Look) =>
  `${createRoundGradient('bun', [crust[0], crust[1], crust[2]])}<circle r="45" cy="2" fill="${crust[2]}"/><circle r="45" fill="url(#bun)"/>
  <path d="M-40-14Q-14-22 14-42M-44 6Q-6-8 30-32M-38 24Q2 10 42-12M-24 38Q12 26 44 8M40-14Q14-22-14-42M44 6Q6-8-30-32M38 24Q-2 10-42-12M24 38Q-12 26-44 8" fill="none" stroke="${crust[2]}" stroke-width="2.600" stroke-linecap="round" opacity=".75"/>
  ${drawShine(45)}`

/** A soft bun, filled with cream or red bean paste. */
function drawBun({ crust, topping, random }: Look) {
  const cream = `<path d="M-34 6Q0 18 34 6 26-8 0-8T-34 6z" fill="#fffaf0"/>${[-20, 0, 20].map((x) => at(x, 4, drawTopping(topping), 0.8)).join('')}`
  return `${createRoundGradient('bun', [crust[0], crust[1], crust[2]])}<circle r="45" cy="2" fill="${crust[2]}"/><circle r="45" fill="url(#bun)"/>${drawShine(45)}
    ${isFruit(topping) ? cream : scatter(22, 17, random, () => '<ellipse rx="2.400" ry="1.300" fill="#3b2a22"/>')}`
}

/** A round country loaf: rings of flour from the proofing basket, and a cross-shaped cut. */
function drawCountryLoaf({ crust, topping, random }: Look) {
  const cut = `<path d="M0-27Q11 0 0 27-11 0 0-27z" fill="#fbe9c4" stroke="${crust[2]}" stroke-width="1.500"/>`
  return `${createRoundGradient('loaf', [crust[1], crust[1], crust[2]])}<circle r="46" cy="2" fill="#8a4f24"/><circle r="46" fill="url(#loaf)"/>
    ${[41, 34, 27, 20].map((r) => `<circle r="${r}" fill="none" stroke="#fff6e4" stroke-width="3" opacity=".55"/>`).join('')}
    ${isFruit(topping) || topping === 'olive' ? drawBits(topping, 12, 42, random, 0.9) : ''}${cut}<g transform="rotate(90)">${cut}</g>`
}

const drawCountryLoafFromFront = ({ crust, topping, random }: Look) =>
  `${createRoundGradient('loaf', [crust[0], crust[1], crust[2]])}<path d="M3 80Q0 34 50 32T97 80Q94 93 50 93T3 80z" fill="url(#loaf)"/>
  <path d="M8 82Q50 58 92 82M9 68Q50 42 91 68M17 54Q50 32 83 54" fill="none" stroke="#fff6e4" stroke-width="3" stroke-linecap="round" opacity=".6"/>
  ${isFruit(topping) || topping === 'olive' ? at(50, 66, drawBits(topping, 9, 22, random, 0.9), 1.3) : ''}
  <path d="M22 60Q44 34 80 43 62 66 22 60z" fill="#fbe9c4" stroke="${crust[2]}" stroke-width="1.500"/><path d="M34 57Q50 46 68 47" fill="none" stroke="${crust[1]}" stroke-width="1.500" opacity=".6"/>`

const pizzaSlots = [
  [-17, -14],
  [15, -19],
  [-2, 10],
  [22, 8],
  [-22, 13],
  [4, 27],
  [-2, -29],
]

function drawPizza({ topping, random }: Look) {
  const second = topping === 'tomato' ? 'herb' : topping === 'herb' ? 'tomato' : topping === 'olive' ? 'herb' : 'tomato'
  return `${createRoundGradient('crust', ['#f6cf8c', '#eab064', '#c27a35'])}${createRoundGradient('cheese', ['#ffeaa3', '#ffd671', '#f4b04a'])}
    <circle r="48" cy="1.500" fill="#a8602a"/><circle r="48" fill="url(#crust)"/><circle r="40" fill="#d9482f"/><circle r="38" fill="url(#cheese)"/>
    ${scatter(14, 35, random, () => '<ellipse rx="4.500" ry="3" fill="#fff4c9" opacity=".8"/>')}
    ${scatter(8, 35, random, () => '<ellipse rx="2.400" ry="1.600" fill="#c9762b" opacity=".7"/>')}
    <path d="M-47 0H47M-23.500-41L23.500 41M23.500-41L-23.500 41" stroke="#b9692c" stroke-width="1.200" opacity=".55"/>
    ${pizzaSlots.map(([x, y], i) => at(x, y, drawTopping(i % 2 ? second : topping), i % 2 ? 0.62 : 0.85, i * 63)).join('')}`
}

const drawPizzaFromFront = (look: Look) =>
  `<path d="M3 70v4a47 19 0 0 0 94 0v-4z" fill="${look.crust[2]}"/><g transform="translate(50 70) scale(.980 .400)">${drawPizza(look)}</g>`

/** Breads, buns and pizza. */
export const breads = {
  bread: { front: drawLoaf, above: (look) => drawToastSlice(look), serving: 'small' },
  croissant: { above: drawCroissant, serving: 'small' },
  'baguette-bread': { front: drawBaguettesInBag, above: drawBaguette, serving: 'long' },
  countryLoaf: {
    front: drawCountryLoafFromFront,
    above: drawCountryLoaf,
    serving: 'whole',
  },
  bagel: { above: drawBagel, serving: 'small' },
  pretzel: { above: drawPretzel, serving: 'small' },
  pineappleBun: { above: drawPineappleBun, serving: 'small' },
  bun: { above: drawBun, serving: 'small' },
  pizza: { front: drawPizzaFromFront, above: drawPizza, serving: 'whole' },
} satisfies Record<string, BakedGood>
