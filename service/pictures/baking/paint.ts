import type { IconName } from '../icons'

/** Colors of dough or cream for each flavor: light, medium and dark. */
export const flavorColors = {
  vanilla: ['#fff3d6', '#f7d794', '#e0a95a'],
  matcha: ['#dcebb8', '#a9c46c', '#7a9a45'],
  cocoa: ['#c08a62', '#8a5636', '#5d3622'],
  berry: ['#ffdfe6', '#f7a8b8', '#dd7089'],
  lemon: ['#fffbd0', '#fbe27a', '#e8bb3c'],
  taro: ['#ece2f7', '#c3a8e0', '#936fbb'],
  caramel: ['#f9dcae', '#dd9f5a', '#a8652c'],
  cream: ['#ffffff', '#fdf3e7', '#ecd9c6'],
  orange: ['#ffe6c2', '#ffbe73', '#ea8b36'],
  velvet: ['#f0a49a', '#c8453f', '#8f2626'],
  sesame: ['#d9d4d0', '#a39b97', '#6d6562'],
} as const

export type Flavor = keyof typeof flavorColors

/** Light, medium and dark. */
export type Colors = readonly [string, string, string]

/** How to draw one baked good. The same record always gets the same random numbers. */
export interface Look {
  flavor: Flavor
  colors: Colors
  /** Colors of the baked surface: golden brown, unless the flavor colors the dough. */
  crust: Colors
  topping: IconName
  random: () => number
}

const GOLDEN_CRUST: Colors = ['#fbd995', '#e7a552', '#b56c2b']

export const createLook = (flavor: Flavor, topping: IconName, random: () => number): Look => ({
  flavor,
  colors: flavorColors[flavor],
  crust: ['vanilla', 'cream', 'lemon', 'caramel'].includes(flavor) ? GOLDEN_CRUST : flavorColors[flavor],
  topping,
  random,
})

const createStops = (colors: readonly string[]) =>
  colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('')

export const createGradient = (id: string, colors: readonly string[], isVertical = false) =>
  `<linearGradient id="${id}" x2="${isVertical ? 0 : 1}" y2="${isVertical ? 1 : 0}">${createStops(colors)}</linearGradient>`

/** A gradient from the center outwards, lit from the top left. */
export const createRoundGradient = (id: string, colors: readonly string[]) =>
  `<radialGradient id="${id}" cx=".42" cy=".38" r=".66">${createStops(colors)}</radialGradient>`

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('')

/** Draws something `count` times on a circle around 0, 0, each turned outwards. `turn` is in degrees. */
export const drawAround = (count: number, radius: number, draw: (index: number) => string, turn = 0) =>
  repeat(count, (i) => `<g transform="rotate(${(i * 360) / count + turn}) translate(0 ${-radius})">${draw(i)}</g>`)

/**
 * Draws something `count` times within a circle around 0, 0. The positions are random, but evenly spread, so that the
 * drawings don't overlap.
 */
export function scatter(
  count: number,
  radius: number,
  random: () => number,
  draw: (index: number) => string,
  innerRadius = 0,
) {
  const turn = random() * 360
  // Neighbors in a sunflower's head are the golden angle apart.
  return repeat(count, (i) => {
    const angle = turn + i * 137.5 + random() * 16
    const distance = innerRadius + (radius - innerRadius) * Math.sqrt((i + 0.5) / count)
    return `<g transform="rotate(${angle.toFixed(1)}) translate(0 ${(-distance).toFixed(1)}) rotate(${Math.round(random() * 360)})">${draw(i)}</g>`
  })
}

/** Returns the path of a circle around 0, 0 with a wavy edge. */
export function createWavyCircle(radius: number, waves: number, depth: number) {
  const point = (r: number, step: number) => {
    const angle = (step * Math.PI) / waves
    return `${(r * Math.sin(angle)).toFixed(1)} ${(-r * Math.cos(angle)).toFixed(1)}`
  }
  const petals = Array.from(
    { length: waves },
    (_, i) => `Q${point(radius + depth, 2 * i + 1)} ${point(radius - depth, 2 * i + 2)}`,
  )
  return `M${point(radius - depth, 0)}${petals.join('')}z`
}

/** Returns the path of an almost round shape around 0, 0, such as a hand-shaped cookie. */
export function createUnevenCircle(radius: number, random: () => number) {
  const corners = Array.from({ length: 9 }, (_, i) => {
    const angle = (i * 2 * Math.PI) / 9
    const r = radius * (0.96 + random() * 0.08)
    return [r * Math.cos(angle), r * Math.sin(angle)]
  })
  const middle = (i: number) => {
    const [a, b] = [corners[i % 9], corners[(i + 1) % 9]]
    return `${((a[0] + b[0]) / 2).toFixed(1)} ${((a[1] + b[1]) / 2).toFixed(1)}`
  }
  const curves = corners.map((_, i) => {
    const [x, y] = corners[(i + 1) % 9]
    return `Q${(x * 1.06).toFixed(1)} ${(y * 1.06).toFixed(1)} ${middle(i + 1)}`
  })
  return `M${middle(0)}${curves.join('')}z`
}

export const at = (x: number, y: number, drawing: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn}) scale(${scale})">${drawing}</g>`

/** A soft highlight on a shiny surface around 0, 0. */
export const drawShine = (radius: number, opacity = 0.45) =>
  `<ellipse cx="${-radius * 0.3}" cy="${-radius * 0.48}" rx="${radius * 0.4}" ry="${radius * 0.17}" transform="rotate(-28)" fill="#fff" opacity="${opacity}"/>`
