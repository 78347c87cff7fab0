import type { IconName } from '../icons'
import { createWavyCircle, drawAround, repeat, scatter } from './paint'

const drawSlice = (rind: string, flesh: string, segments: number) =>
  `<circle r="10" fill="${rind}"/><circle r="8.500" fill="#fff6dc"/>
  ${drawAround(segments, 4.6, () => `<path d="M0 3.600L-2.700-2.200Q0-4 2.700-2.200z" fill="${flesh}"/>`)}`

const drawBerry = (color: string, dark: string) =>
  `<circle r="9" fill="${dark}"/><circle cy="-.800" r="8.300" fill="${color}"/><ellipse cx="-3" cy="-4" rx="2.600" ry="1.700" fill="#fff" opacity=".55"/>`

const drawChunk = (color: string, dark: string) =>
  `<rect x="-8" y="-7" width="16" height="15" rx="4" fill="${dark}"/><rect x="-8" y="-8" width="16" height="13" rx="4" fill="${color}"/>
  <path d="M-5-5h6" stroke="#fff" stroke-width="1.800" stroke-linecap="round" opacity=".6"/>`

const strawberry = `<path d="M0 11C-7 7-11 0-9-5-7-9 7-9 9-5c2 5-2 12-9 16z" fill="#d92f3f"/><path d="M0 8C-5 5-8 0-7-4c2-3 12-3 14 0 1 4-2 9-7 12z" fill="#f2505c"/>
  <path d="M0 5C-3 3-4 0-3-3c1-2 5-2 6 0 1 3 0 6-3 8z" fill="#ffc9c4"/><path d="M-7-6q3-4 7-2 4-2 7 2-4 2-7 0-3 2-7 0z" fill="#6aa84f"/>`
const blueberry = `${drawBerry('#6a78d1', '#3f4a9a')}<path d="M0-3l1 2 2 0-1 2 1 2-3-1-3 1 1-2-1-2 2 0z" fill="#333c80"/>`
const cherry = `<path d="M0-6q3-9 9-11" fill="none" stroke="#7a9a45" stroke-width="1.600" stroke-linecap="round"/>${drawBerry('#d8344a', '#98182f')}`
const kiwi = `<circle r="10" fill="#8a6a3a"/><circle r="9" fill="#9ccc4a"/><circle r="3.400" fill="#f4f6d2"/>
  ${drawAround(10, 5.2, () => '<ellipse rx=".800" ry="1.500" fill="#3a3a22"/>')}`
const peach = `<path d="M-10 2Q0-12 10 2 0-2-10 2z" fill="#f28a5c"/><path d="M-10 2Q0-9 10 2 0 7-10 2z" fill="#ffc98a"/>`
const apple = `<path d="M-10 3Q0-13 10 3z" fill="#d9483b"/><path d="M-9 3Q0-10 9 3z" fill="#fff0c9"/>`
const banana =
  '<circle r="9" fill="#f2c94c"/><circle r="8" fill="#fff1b8"/><path d="M0-3v5M-2 2l2-2 2 2" stroke="#c99b3f" stroke-width="1.200" fill="none"/>'
const nut =
  '<path d="M-8 0C-8-7 8-7 8 0S-8 7-8 0z" fill="#b97a3c"/><path d="M-6-1C-6-6 6-6 6-1S-6 4-6-1z" fill="#e3b173"/><path d="M-4-1h8" stroke="#b97a3c"/>'
const coconut =
  '<path d="M-8 3Q0-8 8 3M-6-3L4 5M-3 6L7-2" stroke="#fff" stroke-width="2.400" stroke-linecap="round" fill="none"/>'
const flower = `${drawAround(5, 4.6, () => '<circle r="4" fill="#ffc2d4"/>')}<circle r="2.600" fill="#ffe08a"/>`
const leaf =
  '<path d="M-10 3C-6-8 5-9 10-3 6 6-4 8-10 3z" fill="#5f9a4a"/><path d="M-8 2Q1-2 8-3" stroke="#a6cf8c" fill="none"/>'
const tomato = `<circle r="10" fill="#d63c2f"/><circle r="8.300" fill="#f0685a"/>${drawAround(4, 4, () => '<ellipse rx="2.400" ry="3" fill="#ffc46b"/>')}`
const olive =
  '<circle r="7" fill="#2f2b3a"/><circle r="2.600" fill="#e8a24e"/><path d="M-4-3q1-2 3-2.500" stroke="#fff" fill="none" opacity=".6"/>'
const yolk =
  '<path d="M-11 1C-12-9-2-10 3-10s10 5 9 11S4 11-2 10-10 8-11 1z" fill="#fff"/><circle cy="-.500" r="5" fill="#ffb52e"/><ellipse cx="-1.500" cy="-2.500" rx="1.600" ry="1" fill="#fff" opacity=".7"/>'
const cheese = drawChunk('#ffd45e', '#e0a52c')
const butter = drawChunk('#ffeb9c', '#e9c558')
const chocolate = drawChunk('#7a452a', '#4a2616')

/** Pieces of fruit and other toppings, about 20 units wide and centered at 0, 0, by the ingredient they're made from. */
const toppingDrawings: Partial<Record<IconName, string>> = {
  strawberry,
  blueberries: blueberry,
  cherries: cherry,
  'kiwi-fruit': kiwi,
  lemon: drawSlice('#f2c230', '#ffe168', 8),
  tangerine: drawSlice('#f28c28', '#ffb04d', 8),
  mango: drawChunk('#ffc04a', '#e8951f'),
  peach,
  'red-apple': apple,
  banana,
  grapes: drawBerry('#8d5bb5', '#5d3583'),
  peanuts: nut,
  chestnut: nut,
  coconut,
  'chocolate-bar': chocolate,
  candy: drawBerry('#ff9fc0', '#e0628f'),
  'cherry-blossom': flower,
  blossom: flower,
  tulip: flower,
  herb: leaf,
  tomato,
  olive,
  egg: yolk,
  'cheese-wedge': cheese,
  butter,
  carrot: '<circle r="8" fill="#e8782a"/><circle r="6.500" fill="#ff9c4a"/><circle r="2.500" fill="#ffc07e"/>',
  'roasted-sweet-potato': drawChunk('#ffb347', '#c96a2e'),
}

/** Ingredients that are put on a cake. Others, such as eggs or butter, only stand beside it. */
const fruits: IconName[] = [
  ...(['strawberry', 'blueberries', 'cherries', 'kiwi-fruit', 'lemon', 'tangerine', 'mango', 'peach'] as const),
  ...(['red-apple', 'banana', 'grapes', 'chocolate-bar', 'candy', 'cherry-blossom', 'blossom', 'tulip'] as const),
  ...(['peanuts', 'chestnut'] as const),
]

export const drawTopping = (name: IconName) => toppingDrawings[name] ?? strawberry

export const isFruit = (name: IconName) => fruits.includes(name)

/** Draws a topping for cakes and desserts: strawberries if the ingredient doesn't fit on a cake. */
export const drawFruit = (name: IconName) => drawTopping(isFruit(name) ? name : 'strawberry')

/** Colors of small pieces in dough, and of jam, by ingredient: light and dark. */
const bitColors: Partial<Record<IconName, [string, string]>> = {
  strawberry: ['#ee5a66', '#b52a3c'],
  cherries: ['#cf3a4c', '#8e1a2e'],
  blueberries: ['#6672cc', '#3b4591'],
  lemon: ['#ffe27a', '#dba92c'],
  tangerine: ['#ffb04d', '#d97a1e'],
  peach: ['#ffb98a', '#e08552'],
  mango: ['#ffc84f', '#e39a22'],
  'red-apple': ['#cf7a32', '#8f4a1c'],
  peanuts: ['#e8bd80', '#b07a3e'],
  chestnut: ['#e0b070', '#9a6632'],
  coconut: ['#fffdf6', '#e3d3b8'],
  'cheese-wedge': ['#ffd866', '#dca236'],
  'kiwi-fruit': ['#b5d75e', '#7da234'],
  candy: ['#ff9fc0', '#d9608c'],
}

export const getBitColors = (name: IconName) => bitColors[name] ?? ['#7a452a', '#48240f']

/** Chocolate chips, nuts, berries or other small pieces in dough, within a circle around 0, 0. */
export function drawBits(name: IconName, count: number, radius: number, random: () => number, size = 1) {
  const [color, dark] = getBitColors(name)
  return scatter(count, radius, random, () => {
    const r = size * (3.6 + random() * 1.8)
    return `<ellipse rx="${r.toFixed(1)}" ry="${(r * 0.86).toFixed(1)}" fill="${dark}"/><ellipse cx="-.400" cy="-.500" rx="${(r * 0.78).toFixed(1)}" ry="${(r * 0.62).toFixed(1)}" fill="${color}"/>`
  })
}

const sprinkleColors = ['#ff7fa5', '#ffd257', '#7cc8f0', '#9bd67a', '#fff', '#c79bf0']

export const drawSprinkles = (count: number, radius: number, random: () => number, innerRadius = 0) =>
  scatter(
    count,
    radius,
    random,
    (i) => `<rect x="-3" y="-1" width="6" height="2" rx="1" fill="${sprinkleColors[i % sprinkleColors.length]}"/>`,
    innerRadius,
  )

/** Draws fruit in an ellipse on a cake seen from the front. The pieces at the back are drawn first. */
export function drawFruitRing(name: IconName, count: number, [x, y, rx, ry]: number[], scale: number) {
  const angles = Array.from({ length: count }, (_, i) => ((i + 0.5) / count) * 2 * Math.PI)
  const sorted = angles.sort((a, b) => Math.sin(a) - Math.sin(b))
  return repeat(count, (i) => {
    const [px, py] = [x + rx * Math.cos(sorted[i]), y + ry * Math.sin(sorted[i])]
    return `<g transform="translate(${px.toFixed(1)} ${py.toFixed(1)}) scale(${scale})">${drawFruit(name)}</g>`
  })
}

const CREAM_SHADOW = '#f1e0d2'

/** A rosette of piped cream, seen from above, with a radius of 10 units. */
export const drawRosette = (color = '#fffdf9', shadow = CREAM_SHADOW) =>
  `<path d="${createWavyCircle(9.6, 8, 1.6)}" fill="${shadow}"/><path d="${createWavyCircle(8.2, 8, 1.4)}" fill="${color}"/><path d="M-4 1Q-3-5 2-4 6 0 1 3-2 3-1 0" fill="none" stroke="${shadow}" stroke-width="1.800" stroke-linecap="round"/>`
