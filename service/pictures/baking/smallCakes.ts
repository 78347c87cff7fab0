/*
 * Draws small cakes and cake slices as SVG strings, each from the front in a box 100 units wide
 * and from above around 0, 0. Cupcakes and muffins share a paper cup and the choice of its color,
 * and the roll's slice serves both of its views. Parts are layered by their order in the string.
 * Where a paper color is needed, it's the first random value taken, so the same random numbers
 * give a cake the same paper in both views.
 */
import type { BakedGood } from './bakedGood'
import {
  at,
  type Colors,
  createGradient,
  createRoundGradient,
  createWavyCircle,
  drawShine,
  type Look,
  repeat,
  scatter,
} from './paint'
import { drawBits, drawFruit, drawRosette, drawSprinkles } from './toppings'

/**
 * Arcs with growing radii, 4, 10 and 16, wind outwards from near the center. The line ends about
 * 18 units from it, so even with its stroke of 6 the end stays inside the slice.
 */
const rollSpiral = 'M0-2a4 4 0 1 1-5 5 10 10 0 1 1 15-6 16 16 0 1 1-26-6'
/**
 * Centered on 0, 0 with a radius of 25, so callers place it with `at`. The medium circle leaves a
 * dark rim of 2 units. At a scale of 1.75, the view from above reaches a radius of about 44.
 */
const drawRollSlice = ([light, middle, dark]: Colors) =>
  `<circle r="25" fill="${dark}"/><circle r="23" fill="${middle}"/><path d="${rollSpiral}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>
  <circle r="23" fill="none" stroke="${light}" stroke-width="1.200" opacity=".7"/>`

/** Two slices of a Swiss roll, or a whole roll with its cut end in front. */
function drawRoll({ colors, topping, random }: Look) {
  const [, middle, dark] = colors
  // The only random value used here decides between the two pictures. The left slice comes second
  // and overlaps the right one; each fruit is centered near the top edge of its slice, for example
  // y 42 for the slice at 67 with radius 25.
  if (random() < 0.5)
    return `${at(66, 62, drawRollSlice(colors), 1.05)}${at(33, 67, drawRollSlice(colors))}${at(66, 35, drawFruit(topping), 0.95)}${at(33, 42, drawFruit(topping), 0.85, -12)}`
  // Rosettes and fruit climb 5.5 units for every 17 to the right, which follows the slanting top
  // of the roll: the rosettes are at y 36, 30.5 and 25. The slice comes last and covers the open
  // end of the body.
  return `${createGradient('roll', [middle, middle, dark], true)}<path d="M26 42L72 26Q98 26 98 50 98 68 88 74L40 92z" fill="url(#roll)"/>
    <path d="M38 40L76 28" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".35"/>
    ${[0, 1, 2].map((i) => `${at(46 + i * 17, 36 - i * 5.5, drawRosette(), 0.9)}${at(46 + i * 17, 31 - i * 5.5, drawFruit(topping), 0.75)}`).join('')}${at(30, 67, drawRollSlice(colors))}`
}

const paperColors = ['#f7a1b5', '#8fc7e8', '#f6cf72', '#a5d0a0', '#c9aee5']

/** A pleated paper cup: 48 units wide at the top. */
function drawPaperCup(color: string) {
  // The pleats lean towards the middle like the sides of the cup: the first, at x 29, shifts 3.5
  // to the right on its way down, and the last, at x 71, 3.5 to the left.
  return `<path d="M25 56h50l-7 34q-1 3-5 3H37q-4 0-5-3z" fill="${color}"/>
    ${repeat(6, (i) => `<path d="M${29 + i * 8.4} 57l${(2.5 - i) * 1.4} 35" stroke="#fff" stroke-width="2.400" opacity=".4"/>`)}`
}

/**
 * Expects a value from 0 up to but not including 1, as 1 would be past the end of the list. For
 * example, 0.5 gives index 2, the yellow.
 */
const pickPaperColor = (random: () => number) => paperColors[Math.floor(random() * paperColors.length)]

/**
 * The swirl is a stack of rounded bars, given as center y, half width and half height, from the
 * widest to the tip. The first spans y 43 to 63 and so hides the rim of the cup at 56. Under each
 * bar lies a dark copy 1.5 units lower as its shadow, and all are tilted by 5 degrees to look
 * piped.
 */
const drawCupcake = ({ colors: [light, middle, dark], topping, random }: Look) =>
  `${createGradient('swirl', [light, light, middle])}${drawPaperCup(pickPaperColor(random))}
  ${[
    [53, 30, 10],
    [42, 25, 9.5],
    [31, 18, 8.5],
    [21, 11, 7],
  ]
    .map(
      ([y, width, height]) =>
        `<g transform="rotate(-5 50 ${y})"><rect x="${50 - width}" y="${y - height + 1.5}" width="${2 * width}" height="${2 * height}" rx="${height}" fill="${dark}" opacity=".4"/><rect x="${50 - width}" y="${y - height}" width="${2 * width}" height="${2 * height - 1}" rx="${height}" fill="url(#swirl)"/></g>`,
    )
    .join('')}
  ${at(50, 42, drawSprinkles(9, 20, random))}${at(50, 10, drawFruit(topping), 1.05)}`

/**
 * Looks down on the same cake: paper, shadow, three shrinking rings of cream, sprinkles, fruit.
 */
function drawCupcakeFromAbove({ colors: [light, middle, dark], topping, random }: Look) {
  const paper = pickPaperColor(random)
  // Nine waves are 40 degrees apart, so turning each ring 20 degrees further puts its bulges above
  // the notches of the ring below. The light copy is smaller and shifted up and left, leaving a
  // wider medium edge at the lower right.
  return `<path d="${createWavyCircle(44, 22, 2.5)}" fill="${paper}"/><circle r="38" fill="${dark}" opacity=".5"/>
    ${[34, 25, 16].map((r, i) => `<path d="${createWavyCircle(r, 9, 2.4)}" transform="rotate(${i * 20})" fill="${middle}"/><path d="${createWavyCircle(r - 2.5, 9, 2.2)}" transform="rotate(${i * 20}) translate(-.500 -1)" fill="${light}"/>`).join('')}
    ${drawSprinkles(10, 31, random, 18)}${at(0, 0, drawFruit(topping), 1.25)}`
}

/**
 * The dome follows the cup because it bulges over the rim. The bits are squashed to 56% of their
 * height to suit the curved top seen from the side.
 */
const drawMuffin = ({ crust, topping, random }: Look) =>
  `${createRoundGradient('dome', crust)}${drawPaperCup(pickPaperColor(random))}
  <path d="M17 57C10 44 24 22 50 22S90 44 83 57Q78 64 70 60 62 66 50 62 38 66 30 60 22 64 17 57z" fill="url(#dome)"/>
  <path d="M38 34q7 4 6 10M58 30q-2 6 5 9" fill="none" stroke="${crust[2]}" stroke-width="1.800" stroke-linecap="round" opacity=".6"/>
  <g transform="translate(50 43) scale(1 .560)">${drawBits(topping, 12, 27, random, 1.2)}</g>`

/**
 * The paper is wider than the dome, so its wavy edge shows all around.
 */
const drawMuffinFromAbove = ({ crust, topping, random }: Look) =>
  `${createRoundGradient('dome', crust)}<path d="${createWavyCircle(45, 20, 2.5)}" fill="${pickPaperColor(random)}"/><circle r="38" fill="url(#dome)"/>${drawBits(topping, 12, 31, random, 1.3)}${drawShine(36, 0.25)}`

/** A pound cake: a low loaf with a crack and icing. */
const drawPoundCake = ({ colors, crust, topping }: Look) =>
  `${createGradient('loaf', [crust[1], crust[2]], true)}${createGradient('end', ['#fff', colors[0], colors[1]])}
  <path d="M6 52Q10 36 30 34H82Q96 36 96 52V80q0 6-6 6H30z" fill="url(#loaf)"/>
  <path d="M4 58Q6 44 18 44T33 58V84q0 6-6 6H10q-6 0-6-6z" fill="${crust[2]}"/><path d="M7 60Q9 48 18.500 48T30 60V83q0 4-4 4H11q-4 0-4-4z" fill="${colors[0]}"/>
  <path d="M14 43Q20 32 34 32H84Q98 34 97 49q-3 5-6 0-3 12-8 6-2-8-6-3-2 12-8 8-3-9-7-5-3 7-8 3-2-6-6-3-3 9-8 4Q32 44 14 43z" fill="#fffdf9"/>
  ${[38, 57, 76].map((x) => at(x, 36, drawFruit(topping), 0.9)).join('')}`

/** A slice of pound cake, with icing at the top. */
const drawPoundCakeSlice = ({ colors, crust, topping }: Look) =>
  `<path d="M-36 42V-10Q-34-38 0-38T36-10V42z" transform="translate(0 3)" fill="${crust[2]}"/><path d="M-36 42V-10Q-34-38 0-38T36-10V42z" fill="${crust[2]}"/>
  <path d="M-31 37V-8Q-29-32 0-32T31-8V37z" fill="${colors[0]}"/><path d="M-22 2h3M-8-14h3M6 10h3M17-6h3M-14 22h3M12 27h3M0-2h3M22 14h2" stroke="${colors[1]}" stroke-width="3" stroke-linecap="round"/>
  <path d="M-39-8Q-36-43 0-43T39-8Q38-1 33-4 30-16 25-16 21-7 17-12 12-26 5-24 2-15-4-20-10-27-15-21-18-8-24-12-29-17-33-5-38-1-39-8z" fill="#fffdf9"/>${at(0, -29, drawFruit(topping), 0.95)}`

/** A square of tiramisu: soaked biscuits and cream, dusted with cocoa or, for example, matcha. */
function drawTiramisu({ flavor, colors, topping }: Look) {
  // Vanilla is the default flavor, so it stands for the classic version in coffee and cocoa
  // browns. The light color isn't needed, since the cream has its own.
  const [, middle, dark] = flavor === 'vanilla' ? (['#b98252', '#a9713f', '#56301b'] as Colors) : colors
  // Each layer has a left and a right face and starts 11 units below the previous one. The faces
  // are 11.4 high, so neighbors overlap slightly and no gap shows between them.
  const layers = ['#fff8ea', middle, '#fff8ea', middle].map(
    (color, i) =>
      `<path d="M10 ${44 + i * 11}L52 ${56 + i * 11}V${67.4 + i * 11}L10 ${55.4 + i * 11}z" fill="${color}"/><path d="M52 ${56 + i * 11}L92 ${42 + i * 11}V${53.4 + i * 11}L52 ${67.4 + i * 11}z" fill="${color}"/>`,
  )
  // The transparent brown shades the whole right side, 44 units for four layers. The dusted top
  // comes afterwards and covers the upper edges.
  return `${layers.join('')}<path d="M52 56L92 42V86L52 100z" fill="#5d3622" opacity=".14"/><path d="M10 44L50 30 92 42 52 56z" fill="${dark}"/>
    ${at(44, 41, drawRosette(), 0.8)}${at(62, 41, drawRosette(), 0.8)}${at(53, 35, drawFruit(topping), 0.8)}`
}

const drawTiramisuFromAbove = ({ flavor, colors, topping, random }: Look) => {
  // For other flavors, `slice(1)` drops the light color and leaves medium for the specks and dark
  // for the surface.
  const [middle, dark] = flavor === 'vanilla' ? ['#7d4a2c', '#56301b'] : colors.slice(1)
  // The specks stay within a radius of 40, while the corners of the square are more than 50 away,
  // so the dusting thins out there. The rosettes and the fruit go on top.
  return `<rect x="-42" y="-38" width="84" height="84" rx="6" fill="#e9d9c4"/><rect x="-42" y="-42" width="84" height="84" rx="6" fill="${dark}"/>
    ${scatter(46, 40, random, () => `<circle r="1.800" fill="${middle}"/>`)}${[
      [-18, -18],
      [18, -18],
      [-18, 18],
      [18, 18],
    ]
      .map(([x, y]) => at(x, y, drawRosette(), 1.25))
      .join('')}${at(0, 0, drawFruit(topping), 1.3)}`
}

/** Swiss rolls, cupcakes, and other cakes that aren't round. */
export const smallCakes = {
  roll: { front: drawRoll, above: ({ colors }) => at(0, 0, drawRollSlice(colors), 1.75), serving: 'small' },
  cupcake: { front: drawCupcake, above: drawCupcakeFromAbove, serving: 'small' },
  muffin: { front: drawMuffin, above: drawMuffinFromAbove, serving: 'small' },
  poundCake: { front: drawPoundCake, above: drawPoundCakeSlice, serving: 'small' },
  tiramisu: { front: drawTiramisu, above: drawTiramisuFromAbove, serving: 'small' },
} satisfies Record<string, BakedGood>
