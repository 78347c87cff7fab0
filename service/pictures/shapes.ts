/*
 * Provides SVG markup for pictures: flavor colors, icons placed at a point, and larger drawings of
 * baked goods and tools. A shape defines the gradients it needs, paints its parts from back to
 * front and, in some cases, adds icons through drawIcon or drawIconRing. The result is a fragment
 * that the caller has to place and scale. Gradient ids such as "side" or "steel" recur in several
 * shapes with different colors, and a reference looks up its id in the whole document, so a
 * fragment relies on its ids being unique there.
 */
import { getIcon, type IconName } from './icons'

/** SVG attribute for all text in pictures. The fonts contain Chinese characters. */
export const FONT_ATTRIBUTE = 'font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif"'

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
} as const

export type Flavor = keyof typeof flavorColors

/** Draws an icon with its center at x, y. `turn` is in degrees. */
export function drawIcon(name: IconName, x: number, y: number, size: number, turn = 0) {
  // Icons are drawn in a square of 32 units, so size 64 gives a scale of 2.
  const scale = size / 32
  // Transforms work from right to left: the icon's center moves from 16, 16 to the origin first,
  // so that the icon scales and turns around its center, and then moves to x, y.
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-16 -16)">${getIcon(name)}</g>`
}

/**
 * Spreads the stops evenly: three colors lie at 0, 0.5 and 1. It needs at least two colors, since
 * a single one would divide 0 by 0 and give NaN.
 */
const createGradient = (id: string, colours: readonly string[], vertical = false) =>
  `<linearGradient id="${id}" x2="${vertical ? 0 : 1}" y2="${vertical ? 1 : 0}">${colours
    .map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`)
    .join('')}</linearGradient>`

/**
 * Draws icons in an ellipse, e.g. fruit on a cake. Those at the back are drawn first, so that the front ones overlap
 * them.
 */
function drawIconRing(name: IconName, count: number, [x, y, rx, ry]: number[], size: number) {
  // The angles start half a step from 0. As y points down, a negative sine means the back: with
  // seven icons, the one at 283 degrees is drawn first and the one at 77 last.
  const seats = Array.from({ length: count }, (_, i) => ((i + 0.5) / count) * 2 * Math.PI)
  return seats
    .sort((a, b) => Math.sin(a) - Math.sin(b))
    .map((angle) => drawIcon(name, x + rx * Math.cos(angle), y + ry * Math.sin(angle), size))
    .join('')
}

/**
 * Baked goods and tools for which there's no icon, drawn in a square of 100 units. The topping is the first ingredient
 * of the scene that fits on a cake.
 */
export const shapes = {
  /** A layer cake with cream running down its side. */
  cake: (flavour: Flavor, topping: IconName) => {
    const [light, middle, dark] = flavorColors[flavour]
    // The second of the four side stops is the lightest, so light seems to fall from the left. The
    // ring of seven icons comes before the larger one in the middle, which therefore overlaps
    // them.
    return `${createGradient('side', [middle, light, middle, dark])}${createGradient('cream', ['#fff', '#fff', '#f3e3d8'])}
      <path d="M10 40v38c0 8 18 15 40 15s40-7 40-15V40z" fill="url(#side)"/>
      <path d="M10 59c0 8 18 15 40 15s40-7 40-15v6c0 8-18 15-40 15S10 73 10 65z" fill="url(#cream)"/>
      <path d="M10 40v10c2 5 6 3 8 1 3 8 9 8 12 4 3 9 11 9 14 2 4 8 12 7 14 0 4 6 11 4 13-3 4 4 9 3 11-3 3 3 7 2 8-2V40z" fill="url(#cream)"/>
      <ellipse cx="50" cy="40" rx="40" ry="14" fill="#fff"/>
      <ellipse cx="50" cy="39.500" rx="34" ry="11" fill="${light}"/>
      ${drawIconRing(topping, 7, [50, 34, 29, 8.5], 19)}${drawIcon(topping, 50, 29, 22)}`
  },

  /** A chiffon cake, baked in a ring and turned out. */
  chiffon: (flavour: Flavor) => {
    const [light, middle, dark] = flavorColors[flavour]
    // Dark ends and a light middle make the side look round. The small dark ellipse on top is the
    // hole; the faint lines come last, over the side.
    return `${createGradient('side', [dark, middle, light, middle, dark])}
      <path d="M8 38l6 42c1 7 17 12 36 12s35-5 36-12l6-42z" fill="url(#side)"/>
      <ellipse cx="50" cy="38" rx="42" ry="15" fill="${middle}"/>
      <ellipse cx="50" cy="37" rx="39" ry="13" fill="${light}"/>
      <ellipse cx="50" cy="37" rx="10" ry="3.600" fill="${dark}"/>
      <path d="M20 55l3 24M35 60l1 26M50 61v26M65 60l-1 26M80 55l-3 24" stroke="${dark}" stroke-opacity=".2" stroke-width="1.500" fill="none"/>`
  },

  /** A cheesecake with a burnt top in its baking paper. */
  basque: (flavour: Flavor) => {
    const [light, middle, dark] = flavorColors[flavour]
    // The paper comes first, so that its jagged rim stands out behind the cake. The burnt top has
    // fixed browns; the flavor shows on the side only.
    return `${createGradient('side', [middle, light, middle, dark])}${createGradient('paper', ['#e9d3b4', '#fbf0dd', '#dcc09a'])}
      <path d="M6 34l6-8 5 7 7-9 6 7 7-9 7 8 6-9 7 8 7-8 7 9 6-7 7 9 5-7 5 9v44c0 8-20 14-44 14S6 86 6 78z" fill="url(#paper)"/>
      <path d="M12 44v32c0 8 17 14 38 14s38-6 38-14V44z" fill="url(#side)"/>
      <ellipse cx="50" cy="44" rx="38" ry="13" fill="#5a2f18"/><ellipse cx="48" cy="43" rx="33" ry="10.500" fill="#8a4b22"/>
      <ellipse cx="42" cy="41" rx="18" ry="4.500" fill="#b87038" opacity=".7"/>`
  },

  /** Two slices of a Swiss roll. */
  roll: (flavour: Flavor, topping: IconName) => {
    const [light, middle, dark] = flavorColors[flavour]
    // Drawn around the origin, so that the same markup can be placed twice with translate.
    const slice = `<circle r="25" fill="${dark}"/><circle r="23" fill="${middle}"/>
      <path d="M0-2a4 4 0 1 1-5 5 10 10 0 1 1 15-6 16 16 0 1 1-26-6" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>
      <circle r="23" fill="none" stroke="${light}" stroke-width="1.200" opacity=".7"/>`
    // The right slice is 5% larger and painted first; the left one overlaps it, as their centers
    // are about 33 units apart and the radii add up to about 51.
    return `<g transform="translate(66 62) scale(1.050)">${slice}</g><g transform="translate(33 67)">${slice}</g>
      ${drawIcon(topping, 66, 33, 21)}${drawIcon(topping, 34, 39, 19, -12)}`
  },

  tart: (flavour: Flavor, topping: IconName) => {
    const [light, middle] = flavorColors[flavour]
    // The crust has fixed colors; the flavor shows in the filling. Nine icons form the outer ring,
    // and three more, placed 4 units higher, are painted after it and make a pile.
    return `${createGradient('crust', ['#b9722f', '#f0b566', '#e09a48', '#a8652c'])}
      <path d="M4 50l9 26c2 7 18 13 37 13s35-6 37-13l9-26z" fill="url(#crust)"/>
      <path d="M14 57l6 22M29 62l3 25M43 64l1 25M57 64l-1 25M71 62l-3 25M86 57l-6 22" stroke="#a8652c" stroke-opacity=".5" stroke-width="2" fill="none"/>
      <ellipse cx="50" cy="50" rx="46" ry="17" fill="#e5a354"/><ellipse cx="50" cy="50" rx="41" ry="14" fill="${middle}"/>
      <ellipse cx="50" cy="49" rx="38" ry="12" fill="${light}"/>
      ${drawIconRing(topping, 9, [50, 45, 31, 9], 20)}${drawIconRing(topping, 3, [50, 41, 11, 3], 20)}`
  },

  /** A dessert in a glass, in layers. */
  glass: (flavour: Flavor, topping: IconName) => {
    const [light, middle, dark] = flavorColors[flavour]
    // The last two digits of these colors are the opacity: 66 is 40%, 00 is clear and 33 is 20%.
    // The shine repeats the outline of the glass over the layers, but lies under the white top and
    // the toppings.
    return `${createGradient('shine', ['#ffffff66', '#ffffff00', '#ffffff33'])}
      <path d="M24 30l5 56c0 4 9 7 21 7s21-3 21-7l5-56z" fill="${light}"/>
      <path d="M27 62l2 24c0 4 9 7 21 7s21-3 21-7l2-24c-8 6-38 6-46 0z" fill="${middle}"/>
      <path d="M25 45l1 9c9 6 39 6 48 0l1-9c-9 6-41 6-50 0z" fill="${dark}"/>
      <path d="M24 30l5 56c0 4 9 7 21 7s21-3 21-7l5-56z" fill="url(#shine)"/>
      <ellipse cx="50" cy="30" rx="26" ry="8" fill="#fff"/>
      ${drawIcon(topping, 40, 24, 22, -10)}${drawIcon(topping, 59, 25, 20, 12)}${drawIcon(topping, 50, 17, 20)}`
  },

  /** A mixing bowl with batter and a whisk. */
  bowl: (flavour: Flavor) => {
    const [light, middle, dark] = flavorColors[flavour]
    // The whisk comes before the bowl, whose rim and front hide its lower end. The batter is a
    // smaller ellipse within the rim, so a light band stays visible around it.
    return `${createGradient('steel', ['#b7c4cc', '#f4f8fa', '#dfe7eb', '#9fb0ba'])}
      <path d="M63 44L90 3" stroke="#8a5636" stroke-width="6" stroke-linecap="round"/>
      <path d="M40 52c2-16 14-14 25-20-1 14-5 24-21 24M45 54c0-12 8-16 18-21" fill="none" stroke="#8d9ba3" stroke-width="1.800"/>
      <path d="M4 48c0 26 16 44 46 44s46-18 46-44z" fill="url(#steel)"/>
      <ellipse cx="50" cy="48" rx="46" ry="15" fill="#e9eff2"/><ellipse cx="50" cy="50" rx="41" ry="12" fill="${middle}"/>
      <path d="M16 50c10 7 22-4 34 0s22 6 32-1c-3-5-16-9-32-9s-31 4-34 10z" fill="${light}"/>
      <path d="M30 52c8 4 24 4 38 0" stroke="${dark}" stroke-opacity=".4" stroke-width="2" fill="none"/>`
  },

  /** A saucepan with something warm in it. */
  pot: (flavour: Flavor) => {
    const [light, middle] = flavorColors[flavour]
    // The handle is painted before the pot, which hides its inner end. It reaches x = 108, beyond
    // the square of 100 units, so it needs some room on the right.
    return `${createGradient('enamel', ['#d96a5a', '#f29a86', '#e0705f', '#b84f42'])}
      <path d="M34 30c-6-8 6-10 0-20M50 28c-6-8 6-10 0-20M66 30c-6-8 6-10 0-20" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".7"/>
      <path d="M84 56l24-12" stroke="#5d3622" stroke-width="7" stroke-linecap="round"/>
      <path d="M10 46v34c0 7 18 12 40 12s40-5 40-12V46z" fill="url(#enamel)"/>
      <ellipse cx="50" cy="46" rx="40" ry="13" fill="#fbe3dc"/><ellipse cx="50" cy="48" rx="36" ry="10.500" fill="${middle}"/>
      <ellipse cx="44" cy="47" rx="20" ry="4" fill="${light}"/>`
  },

  /** Dough on a floured board with a rolling pin. */
  dough: (flavour: Flavor) => {
    const [light, middle, dark] = flavorColors[flavour]
    // The board runs from -4 to 104, a little beyond the square on both sides. The rolling pin
    // comes last and lies in front of the dough, turned counterclockwise by 8 degrees.
    return `${createGradient('wood', ['#d59f63', '#e9bd85', '#c98f52'])}
      <path d="M-4 78h108v7H-4z" fill="#b57c43"/><path d="M12 56h76l16 22H-4z" fill="url(#wood)"/>
      <path d="M14 62c-2-22 14-34 36-34s38 12 36 34c-2 10-70 10-72 0z" fill="${middle}"/>
      <path d="M20 54c2-14 14-22 30-22 10 0 20 4 26 11-14-5-42-4-56 11z" fill="${light}"/>
      <path d="M40 60c4-4 16-4 20 0" stroke="${dark}" stroke-opacity=".4" stroke-width="2" fill="none"/>
      <g transform="rotate(-8 50 82)"><rect x="0" y="77" width="100" height="6" rx="3" fill="#a8652c"/><rect x="14" y="73" width="72" height="14" rx="7" fill="#f0cfa0"/></g>`
  },

  /** A ring-shaped cake tin. */
  tin: () =>
    `${createGradient('steel', ['#8d9ba3', '#f4f8fa', '#cfd9de', '#f4f8fa', '#8d9ba3'])}
      <path d="M8 38l7 44c1 7 17 11 35 11s34-4 35-11l7-44z" fill="url(#steel)"/>
      <ellipse cx="50" cy="38" rx="45" ry="15" fill="#e9eff2"/><ellipse cx="50" cy="39" rx="40" ry="12" fill="#7f8d95"/>
      <path d="M40 26l-2 22c2 4 22 4 24 0l-2-22z" fill="url(#steel)"/><ellipse cx="50" cy="26" rx="10" ry="3.500" fill="#5b6470"/>`,

  /** Nozzles for piping cream, with star-shaped openings. */
  nozzles: () =>
    `${createGradient('steel', ['#8d9ba3', '#f4f8fa', '#dfe7eb', '#7f8d95'])}
      ${[
        [50, 22],
        [22, 42],
        [78, 42],
      ]
        .map(
          ([x, top]) =>
            `<path d="M${x - 6} ${top}l3 7 3-7 3 7 3-7 12 ${88 - top}c0 7-36 7-36 0z" fill="url(#steel)" stroke="#7f8d95" stroke-width=".800"/>`,
        )
        .join('')}`,

  /** An oven with something rising behind its window. */
  oven: (_flavour: Flavor, inside: IconName) =>
    `${createGradient('steel', ['#5b6470', '#3d4550'], true)}<radialGradient id="glow"><stop stop-color="#ffd98a"/><stop offset="1" stop-color="#c4591b"/></radialGradient>
      <rect x="2" y="14" width="96" height="78" rx="7" fill="url(#steel)"/>
      ${[16, 30, 70, 84].map((x) => `<circle cx="${x}" cy="24" r="4" fill="#e9eff2"/>`).join('')}<rect x="40" y="20" width="20" height="8" rx="2" fill="#ffb347"/>
      <rect x="11" y="35" width="78" height="49" rx="4" fill="url(#glow)"/>
      <path d="M11 74h78M11 78h78" stroke="#6d3514" stroke-width="1.500"/>
      ${drawIcon(inside, 33, 61, 26)}${drawIcon(inside, 67, 61, 26)}${drawIcon(inside, 50, 62, 28)}
      <path d="M20 35h20l-24 49h-5V54z" fill="#fff" opacity=".16"/><rect x="11" y="31" width="78" height="3" rx="1.500" fill="#e9eff2"/>`,
}

/**
 * The functions behind these names take different arguments: tin and nozzles take none, and oven
 * ignores the flavor.
 */
export type Shape = keyof typeof shapes
