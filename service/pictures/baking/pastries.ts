/*
 * Builds SVG markup, as plain strings, for tarts, pies and filled pastries. Each entry of the
 * exported record pairs a front view, drawn in a box 100 units wide whose origin is the top left,
 * with a view from above centered on 0, 0; `drawMainObject` scales the front view accordingly.
 * Shapes are painted in string order, so whatever comes later covers what came before. Gradients
 * are written next to the shapes that refer to them by id. Random values are taken in the order in
 * which the template is evaluated, so moving a part that uses `random` changes the parts after it.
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
import { drawBits, drawFruit, drawFruitRing, drawTopping, getBitColors } from './toppings'

/**
 * Light, medium and dark pastry, picked by index below. Unlike `crust` in a look, these stay the
 * same for every flavor, so a matcha tart gets green cream in a golden shell.
 */
const CRUST: Colors = ['#f6cd86', '#e3a354', '#b36f2d']

/**
 * The open top is a set of flattened ellipses, each smaller than the one before, so that a rim of
 * pastry and a line of darker cream stay visible. The fruit goes on from the outside in: a ring of
 * 11, a ring of 6, then a single one in the middle. No random values are used.
 */
const drawTart = ({ colors: [light, middle], topping }: Look) =>
  `${createGradient('crust', ['#b9722f', '#f0b566', '#e09a48', '#a8652c'])}
  <path d="M4 50l9 26c2 7 18 13 37 13s35-6 37-13l9-26z" fill="url(#crust)"/>
  <path d="M14 57l6 22M29 62l3 25M43 64l1 25M57 64l-1 25M71 62l-3 25M86 57l-6 22" stroke="#a8652c" stroke-opacity=".5" stroke-width="2" fill="none"/>
  <ellipse cx="50" cy="50" rx="46" ry="17" fill="#e5a354"/><ellipse cx="50" cy="50" rx="41" ry="14" fill="${middle}"/>
  <ellipse cx="50" cy="49" rx="38" ry="12" fill="${light}"/>
  ${drawFruitRing(topping, 11, [50, 46, 32, 9], 0.86)}${drawFruitRing(topping, 6, [50, 42, 16, 4], 0.86)}${at(50, 38, drawFruit(topping), 0.86)}`

/**
 * Ten fruits are 36 degrees apart, so a random turn of up to 36 covers every distinct position of
 * the outer ring; the five inner ones are 72 apart and turn by up to 70. The shell is painted
 * twice, first in the dark color and 2 units lower, which leaves a shaded lower edge. Repeating
 * `light` in the gradient keeps the custard pale up to the halfway stop.
 */
const drawTartFromAbove = ({ colors: [light, middle], topping, random }: Look) =>
  `${createRoundGradient('custard', [light, light, middle])}<path d="${createWavyCircle(48, 20, 2)}" transform="translate(0 2)" fill="${CRUST[2]}"/><path d="${createWavyCircle(48, 20, 2)}" fill="${CRUST[1]}"/>
  <circle r="41" fill="${CRUST[2]}" opacity=".5"/><circle r="40" fill="url(#custard)"/>
  ${drawAround(10, 30, () => at(0, 0, drawFruit(topping), 0.92), random() * 36)}${drawAround(5, 13, () => at(0, 0, drawFruit(topping), 0.92), random() * 70)}${at(0, 0, drawTopping('herb'), 0.6, random() * 360)}`

/** An egg tart: custard with burnt spots in flaky pastry. */
const drawEggTart = ({ colors, random }: Look) =>
  `${createRoundGradient('custard', ['#fff0a0', colors[1], '#f2a93a'])}<path d="${createWavyCircle(45, 16, 3)}" transform="translate(0 2)" fill="${CRUST[2]}"/><path d="${createWavyCircle(45, 16, 3)}" fill="${CRUST[0]}"/>
  <circle r="41" fill="none" stroke="${CRUST[2]}" stroke-width="1.200" opacity=".6"/><circle r="37.500" fill="${CRUST[1]}"/><circle r="34" fill="url(#custard)"/>
  ${scatter(7, 28, random, (i) => `<ellipse rx="${i % 2 ? 6 : 3.5}" ry="${i % 2 ? 4 : 2.5}" fill="#8a4a1e" opacity=".55"/>`)}${drawShine(36, 0.5)}`

/**
 * One tart is drawn around 0, 0 and then placed three times. It takes only the custard color from
 * the flavor and uses no random values, so the three differ in nothing but position and scale.
 */
const drawEggTartFromFront = ({ colors }: Look) => {
  // Each of the three flaky layers starts 5 units lower and 1.5 units further in than the one
  // before, while all of them end near y 14. The top strip of an earlier layer therefore stays
  // visible: the upper edges start at y -2, 3 and 8, colored medium, light and medium.
  const tart = `${[0, 1, 2].map((i) => `<path d="M${-22 + i * 1.5} ${-2 + i * 5}Q0 ${9 + i * 5} ${22 - i * 1.5} ${-2 + i * 5}L${16 - i} 14Q0 22 ${-16 + i} 14z" fill="${CRUST[i % 2 ? 0 : 1]}"/>`).join('')}
    <ellipse cy="-3" rx="23" ry="9" fill="${CRUST[0]}"/><ellipse cy="-3" rx="19.500" ry="7" fill="#f2a93a"/><ellipse cy="-3.500" rx="18.500" ry="6" fill="${colors[1]}"/>
    <ellipse cx="-6" cy="-4" rx="5" ry="1.800" fill="#8a4a1e" opacity=".6"/><ellipse cx="7" cy="-1.500" rx="4" ry="1.400" fill="#8a4a1e" opacity=".5"/><ellipse cx="5" cy="-6.500" rx="4" ry="1" fill="#fff" opacity=".7"/>`
  // The tart at the back comes first, so that the two in front overlap it.
  return `${at(50, 48, tart, 1.02)}${at(27, 74, tart, 1.06)}${at(74, 75, tart, 1.06)}`
}

/** A fruit pie with a lattice of pastry. */
function drawPie({ topping }: Look) {
  // The first color fills the middle of the pie; the second darkens its edge and the ring around
  // the filling.
  const [fruit, dark] = getBitColors(topping)
  // The wide dark stroke under the narrower one leaves an outline of 1 unit on both sides. The
  // `strip` gradient needs user space units: a straight vertical line has a bounding box without
  // width, and a gradient relative to such a box isn't painted.
  const strip = (x: number) => {
    // Half the chord of the filling's circle at this distance from the center, so that strips end
    // at the rim: 32 for x = 24, and about 39.2 for x = 8. An `x` beyond 40 would give NaN.
    const half = Math.sqrt(40 ** 2 - x ** 2)
    return `<path d="M${x} ${-half}V${half}" stroke="${CRUST[2]}" stroke-width="9.500"/><path d="M${x} ${-half}V${half}" stroke="url(#strip)" stroke-width="7.500"/>`
  }
  // The highlights form a grid with centers at -16, 0 and 16, halfway between the strips at -24,
  // -8, 8 and 24. The ninths are numbered row by row: index 5 gives cx 16 and cy -2. The strips
  // come after them and trim what is wider than the openings. The second set of strips is the
  // first one turned by 90 degrees, and lies on top of it.
  return `${createRoundGradient('fruit', [fruit, fruit, dark])}<linearGradient id="strip" gradientUnits="userSpaceOnUse" x1="-40" y1="-40" x2="40" y2="40"><stop stop-color="#fbdb9b"/><stop offset="1" stop-color="#dd9847"/></linearGradient>
    <circle r="48" cy="2" fill="${CRUST[2]}"/><circle r="48" fill="${CRUST[1]}"/>${drawAround(26, 44.5, () => `<ellipse rx="4.600" ry="4" fill="${CRUST[0]}"/><path d="M3-3q2 3 0 6" stroke="${CRUST[2]}" fill="none" stroke-width="1.200" opacity=".6"/>`)}
    <circle r="40" fill="${dark}"/><circle r="39" fill="url(#fruit)"/>${repeat(9, (i) => `<ellipse cx="${((i % 3) - 1) * 16}" cy="${(Math.floor(i / 3) - 1) * 16 - 2}" rx="4" ry="2" fill="#fff" opacity=".35"/>`)}
    ${[-24, -8, 8, 24].map(strip).join('')}<g transform="rotate(90)">${[-24, -8, 8, 24].map(strip).join('')}</g>`
}

/**
 * The view from above is squashed to 42% of its height and laid over the dish, which is painted
 * first. Its radius of 48 becomes about 47 across and 20 down, so the pie spans nearly the whole
 * box and hides the upper edge of the dish. Changes to `drawPie` show up here, too.
 */
const drawPieFromFront = (look: Look) =>
  `${createGradient('dish', ['#e7ddd3', '#fff', '#e7ddd3'])}<path d="M2 54l14 28q3 7 12 7h44q9 0 12-7l14-28z" fill="url(#dish)"/><path d="M6 62h88" stroke="#e88a7a" stroke-width="3" opacity=".8"/>
  <g transform="translate(50 50) scale(.980 .420)">${drawPie(look)}</g>`

/** Cream puffs with a crackled crust. */
function drawPuffs({ crust, topping }: Look) {
  // Painted from bottom to top: the lower shell, the cream with its ragged edge, then the domed
  // lid, which covers the upper part of the cream.
  const puff = `<path d="M-24 6C-26 20-12 23 0 23S26 20 24 6z" fill="${crust[2]}"/><path d="M-22 5C-23 18-12 20 0 20S23 18 22 5z" fill="${crust[1]}"/>
    <path d="M-25 4q-2-7 6-7h38q8 0 6 7-4 7-9 2-4 6-9 1-4 5-8 0-5 5-9-1-6 5-9 0-4 3-6-2z" fill="#fffdf6"/>
    <path d="M-23-2C-24-21-10-27 0-27S24-21 23-2q-23 8-46 0z" fill="${crust[1]}"/><path d="M-17-10q7-10 17-9M-8-3q3-9 12-10M9-2q1-6 7-8M-15-3q0-4 3-6" fill="none" stroke="${crust[0]}" stroke-width="3.500" stroke-linecap="round"/>`
  // Only the puff at the back carries fruit. Its lid ends at about y 11, and the fruit is centered
  // at y 8, so it seems to sit on the lid.
  return `${at(50, 38, puff)}${at(50, 8, drawFruit(topping), 0.85)}${at(26, 70, puff)}${at(75, 70, puff)}`
}

function drawPuffFromAbove({ crust, random }: Look) {
  // A single patch of crust is enough, since `scatter` turns each copy by a random angle.
  const crack = `<path d="M-6-5Q0-9 6-5 9 1 4 6-3 9-7 4-9-1-6-5z" fill="${crust[0]}" stroke="${crust[2]}" stroke-width="1.200"/>`
  // The patches take their random values first, then the sugar. `scatter` uses one value for the
  // whole group and two for each item, so changing the number of patches also moves the sugar.
  return `${createRoundGradient('puff', crust)}<path d="${createWavyCircle(45, 12, 2)}" fill="#fffdf6"/><circle r="41" fill="url(#puff)"/>${scatter(15, 33, random, () => crack)}
    ${scatter(26, 34, random, () => '<circle r="1" fill="#fff" opacity=".9"/>')}`
}

/**
 * The upper scone is last in the list because it rests on the other two. `drawBits` runs once per
 * scone with the shared `random`, and its group is squashed to half height to lie flat on the top.
 * The gradient is defined once, outside the loop.
 */
const drawScone = ({ crust, topping, random }: Look) =>
  `${createGradient('side', [crust[0], '#fff0cf', crust[0]], true)}${[
    [29, 66],
    [71, 66],
    [50, 36],
  ]
    .map(([x, y]) =>
      at(
        x,
        y,
        `<path d="M-20-6q-3 10 1 14-4 8 3 13H17q6-5 2-13 5-5 1-14z" fill="url(#side)"/><path d="M-20 8q9-3 19 0t20 0" fill="none" stroke="${crust[1]}" stroke-width="2.500"/><ellipse cy="-7" rx="21" ry="9.500" fill="${crust[2]}"/><ellipse cy="-8" rx="20" ry="8.500" fill="${crust[1]}"/><ellipse cx="-6" cy="-10.500" rx="8" ry="2.500" fill="#fff" opacity=".4"/>
        <g transform="translate(0 -6) scale(1 .500)">${drawBits(topping, 5, 15, random, 0.8)}</g>`,
        1.05,
      ),
    )
    .join('')}`

/**
 * The two outlines are created separately, each with nine random values, so the pale base shows
 * unevenly around the top. With a radius of 44, its corners lie between about 42.2 and 45.8 from
 * the center.
 */
const drawSconeFromAbove = ({ crust, topping, random }: Look) =>
  `${createRoundGradient('scone', crust)}<path d="${createUnevenCircle(44, random)}" transform="translate(0 3)" fill="#f3dcae"/><path d="${createUnevenCircle(43, random)}" fill="url(#scone)"/>
  <path d="M-24 14q12-8 24 0t22-4M-14-20q10 5 18-2" fill="none" stroke="${crust[2]}" stroke-width="1.800" opacity=".5"/>${drawBits(topping, 8, 32, random, 1.3)}${drawShine(40, 0.3)}`

/** A brownie with a cracked, shiny top. */
const drawBrownie = ({ topping, random }: Look) =>
  `${createGradient('brownie', ['#8d5636', '#5f3520', '#4a2616'])}<rect x="-42" y="-38" width="84" height="84" rx="7" fill="#331809"/><rect x="-42" y="-42" width="84" height="84" rx="7" fill="url(#brownie)"/>
  <path d="M-38-14q14 6 24-4t24 2 28-6M-20 40q4-14 16-14t14-18M22 38q-4-12 8-20" fill="none" stroke="#b98560" stroke-width="2" opacity=".7" stroke-linecap="round"/>${drawBits(topping, 9, 36, random, 1.5)}
  <path d="M-34-37H20" stroke="#fff" stroke-width="2.500" stroke-linecap="round" opacity=".25"/>`

const drawBrownieStack = ({ topping, random }: Look) => {
  // Three faces of a block, with the top lightest and the left side darkest, in the same browns as
  // the gradient of `drawBrownie`.
  const block = `<path d="M-27-4L2 5V24L-27 14z" fill="#4a2616"/><path d="M2 5L29-5V13L2 24z" fill="#5f3520"/><path d="M-27-4L1-14 29-5 2 5z" fill="#8d5636"/><path d="M-14-5l10-2 8 3 10-3" fill="none" stroke="#c08e68" stroke-width="1.300"/>`
  // Created once and reused, so the topping looks the same on all three blocks. Squashing it to
  // 42% fits it to the slanted top face.
  const nuts = `<g transform="translate(1 -4) scale(1 .420)">${drawBits(topping, 5, 17, random, 1.1)}</g>`
  // The two lower blocks come first, and the third is stacked on them.
  return `${at(28, 70, block + nuts)}${at(74, 71, block + nuts)}${at(51, 47, block + nuts)}`
}

/** Twelve petals, as a mooncake mold presses them. */
function drawMooncake({ flavor, colors, crust }: Look) {
  // Caramel and the default, vanilla, mean a baked mooncake in fixed browns; other flavors color
  // the skin itself. For "moon-cake", `parse` finds no flavor in "cake" and returns vanilla, so
  // it's baked, while "moon-cake-matcha" gets a green skin.
  const isSnowSkin = flavor !== 'caramel' && flavor !== 'vanilla'
  const [light, middle, dark] = isSnowSkin ? colors : (['#f0b563', '#d48a3a', '#96551f'] as Colors)
  // The pattern is drawn twice, dark and slightly lower, then light and slightly higher, which
  // makes the lines look pressed in.
  const line = (color: string, dy: number) =>
    `<g transform="translate(0 ${dy})" fill="none" stroke="${color}" stroke-width="2.400" stroke-linecap="round"><circle r="33"/><circle r="7"/>${drawAround(8, 19, () => '<path d="M0 9C-9 3-8-8 0-9 8-8 9 3 0 9z"/>')}</g>`
  return `${createRoundGradient('mooncake', [light, middle, isSnowSkin ? middle : dark])}<path d="${createWavyCircle(43, 12, 6)}" transform="translate(0 3)" fill="${isSnowSkin ? dark : crust[2]}"/><path d="${createWavyCircle(43, 12, 6)}" fill="url(#mooncake)"/>
    ${line(dark, 1)}${line(light, -0.6)}`
}

/** A stack of mooncakes, and a half that shows the filling. */
function drawMooncakeStack(look: Look) {
  // Must agree with the test in `drawMooncake`, whose drawing becomes the top of each whole
  // mooncake here; otherwise sides and top would differ in color.
  const isSnowSkin = look.flavor !== 'caramel' && look.flavor !== 'vanilla'
  const [light, middle, dark] = isSnowSkin ? look.colors : (['#f0b563', '#d48a3a', '#96551f'] as Colors)
  // The sine makes the ridges start lower towards the middle, following the curved front edge:
  // about y 3.1 for the outermost ones and y 7 for the fourth.
  const ridges = repeat(
    7,
    (i) =>
      `<path d="M${i * 8 - 24} ${2 + 5 * Math.sin(((i + 0.5) / 7) * Math.PI)}v12" stroke="${dark}" stroke-width="1.500" opacity=".5"/>`,
  )
  // The top is added after the ridges to cover their upper ends.
  const whole = `<path d="M-29 0V14Q-24 26 0 26T29 14V0z" fill="${middle}"/>${ridges}<g transform="scale(.620 .260)">${drawMooncake(look)}</g>`
  // Chestnut as the topping gives a pale filling, anything else a dark red-brown one. The yolk
  // keeps its color.
  const half = `<path d="M-26-4V14Q-26 19-20 19H20Q26 19 26 14V-4z" fill="${dark}"/><path d="M-23-3V12Q-23 16-18 16H18Q23 16 23 12V-3z" fill="${look.topping === 'chestnut' ? '#e5b779' : '#6d2f28'}"/><path d="M-10-3V3Q-8 12 0 12T10 3V-3z" fill="#f39a2b"/>
    <ellipse cy="-4" rx="26" ry="5" fill="${light}"/><ellipse cy="-4" rx="17" ry="2.800" fill="none" stroke="${dark}" opacity=".6"/>`
  return `${at(66, 64, whole)}${at(62, 42, whole)}${at(29, 74, half, 1.05)}`
}

/** A round flaky pastry around a salted egg yolk, with black sesame on top. */
const drawYolkPastry = ({ crust, random }: Look) =>
  `${createRoundGradient('pastry', [crust[0], crust[1], crust[2]])}<circle r="43" cy="2.500" fill="${crust[2]}"/><circle r="43" fill="url(#pastry)"/>${drawShine(43, 0.55)}
  ${scatter(20, 13, random, () => '<ellipse rx="2.800" ry="1.500" fill="#2d211c"/>')}`

/** Three yolk pastries. The front one is cut open. */
function drawCutYolkPastry(look: Look) {
  // Both whole pastries reuse this string, so they share one sesame pattern.
  const whole = `<g transform="scale(.520 .440)">${drawYolkPastry(look)}</g>`
  // With chestnut, the center turns pale like the nut instead of orange like a yolk.
  const [paste, yolk] = look.topping === 'chestnut' ? ['#b98252', '#f2cf8e'] : ['#7a2f2a', '#f08a24']
  // Rings from the outside in: crust, pale dough, paste and center. The taro flavor colors the
  // paste whatever the topping is.
  const half = `<circle r="24" fill="${look.crust[2]}"/><circle r="22" fill="#ffe7b5"/><circle r="17.500" fill="${look.flavor === 'taro' ? look.colors[2] : paste}"/><circle r="10" fill="${yolk}"/><circle cx="-2" cy="-2" r="6" fill="#fff" opacity=".25"/>`
  return `${at(50, 42, whole)}${at(74, 70, whole, 1.1)}${at(29, 69, half)}`
}

/** Tarts, pies, and pastries with a filling. */
export const pastries = {
  tart: { front: drawTart, above: drawTartFromAbove, serving: 'whole' },
  eggTart: { front: drawEggTartFromFront, above: drawEggTart, serving: 'small' },
  pie: { front: drawPieFromFront, above: drawPie, serving: 'whole' },
  puff: { front: drawPuffs, above: drawPuffFromAbove, serving: 'small' },
  scone: { front: drawScone, above: drawSconeFromAbove, serving: 'small' },
  brownie: { front: drawBrownieStack, above: drawBrownie, serving: 'small' },
  'moon-cake': { front: drawMooncakeStack, above: drawMooncake, serving: 'small' },
  yolkPastry: { front: drawCutYolkPastry, above: drawYolkPastry, serving: 'small' },
} satisfies Record<string, BakedGood>
