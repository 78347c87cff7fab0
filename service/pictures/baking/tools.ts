/*
 * Draws kitchen tools and ingredients in use as SVG strings, in a box 100 units wide that some
 * shapes slightly exceed. The entries have only a front view, so `drawMainObject` never needs one
 * from above, and none of them uses random values. Some take colors or the topping from the look,
 * while others look the same in every scene. The three ovens wrap their content with `drawOven`,
 * and one of them holds the thermometer that is also an entry of its own. The keys matter, too:
 * `isTool` looks them up.
 */
import { drawIcon } from '../icons'
import type { BakedGood } from './bakedGood'
import { createGradient } from './paint'

/** Tools and ingredients in use, for the steps of recipes. */
export const tools = {
  /** A mixing bowl with batter and a whisk. */
  bowl: {
    // Painted from back to front: the bowl, its rim, the batter, then the whisk, which is drawn
    // upright around its own origin and tilted by 32 degrees. The handle sets its own stroke,
    // overriding the gray that the wires inherit from the group. The alternating steel tones make
    // the flat shape look rounded.
    front: ({ colors: [light, middle, dark] }) =>
      `${createGradient('steel', ['#b7c4cc', '#f4f8fa', '#dfe7eb', '#9fb0ba'])}
      <path d="M4 48c0 26 16 44 46 44s46-18 46-44z" fill="url(#steel)"/>
      <ellipse cx="50" cy="48" rx="46" ry="15" fill="#e9eff2"/><ellipse cx="50" cy="50" rx="41" ry="12" fill="${middle}"/>
      <path d="M16 50c10 7 22-4 34 0s22 6 32-1c-3-5-16-9-32-9s-31 4-34 10z" fill="${light}"/>
      <ellipse cx="54" cy="54" rx="13" ry="4" fill="${dark}" opacity=".3"/>
      <g transform="translate(56 50) rotate(32)" fill="none" stroke="#8d9ba3" stroke-width="2"><path d="M0-26c-16 8-15 20-10 30M0-26c-6 9-6 20-4 31M0-26c6 9 6 20 4 31M0-26c16 8 15 20 10 30"/>
      <path d="M0-58v30" stroke="#8a5636" stroke-width="6" stroke-linecap="round"/></g>`,
  },

  /** A saucepan with something warm in it. */
  pot: {
    // The handle starts at x 84, inside the pot, and comes before the body, which hides that end.
    // It runs on to x 108, beyond the box. The flavor colors the contents, not the enamel.
    front: ({ colors: [light, middle] }) =>
      `${createGradient('enamel', ['#d96a5a', '#f29a86', '#e0705f', '#b84f42'])}
      <path d="M34 30c-6-8 6-10 0-20M50 28c-6-8 6-10 0-20M66 30c-6-8 6-10 0-20" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".7"/>
      <path d="M84 56l24-12" stroke="#5d3622" stroke-width="7" stroke-linecap="round"/>
      <path d="M10 46v34c0 7 18 12 40 12s40-5 40-12V46z" fill="url(#enamel)"/>
      <ellipse cx="50" cy="46" rx="40" ry="13" fill="#fbe3dc"/><ellipse cx="50" cy="48" rx="36" ry="10.500" fill="${middle}"/>
      <ellipse cx="44" cy="47" rx="20" ry="4" fill="${light}"/>`,
  },

  /** Dough on a floured board with a rolling pin. */
  dough: {
    // The board is wider at the front, from x -4 to 104, to suggest depth. The rolling pin is a
    // thin bar with a thicker roller painted over its middle, so 14 units of handle stick out at
    // each end. It comes last because it lies in front of the dough.
    front: ({ colors: [light, middle, dark] }) =>
      `${createGradient('wood', ['#d59f63', '#e9bd85', '#c98f52'])}
      <path d="M-4 78h108v7H-4z" fill="#b57c43"/><path d="M12 56h76l16 22H-4z" fill="url(#wood)"/>
      <path d="M14 62c-2-22 14-34 36-34s38 12 36 34c-2 10-70 10-72 0z" fill="${middle}"/>
      <path d="M20 54c2-14 14-22 30-22 10 0 20 4 26 11-14-5-42-4-56 11z" fill="${light}"/>
      <path d="M40 60c4-4 16-4 20 0" stroke="${dark}" stroke-opacity=".4" stroke-width="2" fill="none"/>
      <g transform="rotate(-8 50 82)"><rect x="0" y="77" width="100" height="6" rx="3" fill="#a8652c"/><rect x="14" y="73" width="72" height="14" rx="7" fill="#f0cfa0"/></g>`,
  },

  /** A ring-shaped cake tin. */
  tin: {
    // The gradient is relative to each shape it fills, so the narrow tube in the middle gets the
    // full range of highlights, just like the wide wall. The tube follows the dark inside of the
    // tin because it rises out of it.
    front: () =>
      `${createGradient('steel', ['#8d9ba3', '#f4f8fa', '#cfd9de', '#f4f8fa', '#8d9ba3'])}
      <path d="M8 38l7 44c1 7 17 11 35 11s34-4 35-11l7-44z" fill="url(#steel)"/>
      <ellipse cx="50" cy="38" rx="45" ry="15" fill="#e9eff2"/><ellipse cx="50" cy="39" rx="40" ry="12" fill="#7f8d95"/>
      <path d="M40 26l-2 22c2 4 22 4 24 0l-2-22z" fill="url(#steel)"/><ellipse cx="50" cy="26" rx="10" ry="3.500" fill="#5b6470"/>`,
  },

  /** Nozzles for piping cream, with star-shaped openings. */
  nozzles: {
    // Each outline starts with the zigzag of the opening, 12 units wide, and widens to 36. Since
    // the slope is `88 - top` high, all bases end at y 88: the nozzle with top 22 is 66 tall,
    // those with 42 are 46. The tall one comes first, so the others overlap it.
    front: () =>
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
  },

  /** A kitchen scale. */
  scale: {
    // The neck is painted after the body and before the plate, which covers its upper end. The
    // plate is two ellipses 3 units apart, the darker one forming its edge. The display shows a
    // plain rectangle as its digit.
    front: () =>
      `${createGradient('steel', ['#9fb0ba', '#f4f8fa', '#dfe7eb', '#9fb0ba'])}
      <path d="M13 62h74l9 24c1 4-2 6-6 6H10c-4 0-7-2-6-6z" fill="#fdfbf8"/><path d="M4 85c-1 5 2 7 6 7h80c4 0 7-2 6-7z" fill="#d9cfc6"/>
      <path d="M44 52h12v12H44z" fill="#9fb0ba"/><ellipse cx="50" cy="52" rx="46" ry="12" fill="#8d9ba3"/><ellipse cx="50" cy="49" rx="46" ry="12" fill="url(#steel)"/>
      <rect x="33" y="69" width="34" height="13" rx="2" fill="#3d4a45"/>
      <path d="M57 72h5v7h-5z" fill="none" stroke="#a9f0cf" stroke-width="1.400"/>`,
  },

  /** A stand mixer. */
  mixer: {
    // The order hides the joints. The base covers the foot of the column, the bowl covers the
    // lower part of the beater, and the head covers the tops of both, so the beater only shows
    // between y 38 and 48.
    front: () =>
      `${createGradient('steel', ['#9fb0ba', '#f4f8fa', '#dfe7eb', '#8d9ba3'])}${createGradient('enamel', ['#f29a86', '#e0705f', '#c9584a'], true)}
      <path d="M68 30h24v54H68z" fill="#d0604f"/><rect x="6" y="80" width="90" height="12" rx="6" fill="url(#enamel)"/>
      <path d="M37 36v22M30 58q7 12 14 0" fill="none" stroke="#8d9ba3" stroke-width="3"/>
      <path d="M10 50h54c0 20-9 30-27 30S10 70 10 50z" fill="url(#steel)"/><path d="M8 48h58v4H8z" fill="#f4f8fa"/>
      <path d="M22 8h58c11 0 16 7 16 15S91 38 80 38H22C10 38 5 31 5 23S10 8 22 8z" fill="url(#enamel)"/>
      <path d="M6 27h89" stroke="#f4f8fa" stroke-width="3"/><circle cx="80" cy="62" r="5" fill="#f4f8fa"/><path d="M18 14h34" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".5"/>`,
  },

  /** A loaf of bread and a serrated knife on a board. */
  breadKnife: {
    // The cutting edge is eight bites of 6 units each. They lead from y -46 to 2, and the final 8
    // units to y 10, level with the start of the blade, so another number of bites needs another
    // last step. The handle begins at y 8 and hides that end. Turned by 82 degrees, the knife lies
    // almost flat in front of the bread.
    front: () =>
      `${createGradient('wood', ['#d59f63', '#e9bd85', '#c98f52'])}${createGradient('steel', ['#b7c4cc', '#f4f8fa', '#cfd9de'])}
      <path d="M-4 85h108v7H-4z" fill="#b57c43"/><path d="M12 50h76l16 35H-4z" fill="url(#wood)"/>${drawIcon('bread', 50, 40, 62)}
      <g transform="translate(50 76) rotate(82)"><path d="M-7 10V-50c0-10 14-10 14 4${'q-4 3 0 6'.repeat(8)}v8z" fill="url(#steel)" stroke="#8d9ba3"/>
      <rect x="-8" y="8" width="16" height="42" rx="6" fill="#8a5636"/><g fill="#f0cfa0"><circle cy="18" r="2"/><circle cy="29" r="2"/><circle cy="40" r="2"/></g></g>`,
  },

  /** An oven thermometer: a round dial on a foot. */
  thermometer: { front: drawThermometer },

  /** A kneading mat with a scale and circles to roll out dough, and some dough on it. */
  mat: {
    // The darker copy 2 units lower gives the mat its thickness. Its marks are 10 units apart at
    // the back and 14 at the front, and its circles are flattened, so that it seems to lie on a
    // table. The dough comes last and hides the lines beneath it.
    front: ({ colors: [light, middle] }) =>
      `<path d="M10 50h80l20 42H-10z" fill="#5fa592"/><path d="M10 48h80l20 42H-10z" fill="#8fd0be"/>
      <g fill="none" stroke="#fff" stroke-width="1"><path d="M14 51h72l17 36H-3z"/><ellipse cx="50" cy="70" rx="44" ry="15"/><ellipse cx="50" cy="70" rx="34" ry="11"/>
      <path d="M20 51v3M30 51v3M40 51v3M50 51v3M60 51v3M70 51v3M80 51v3M8 87v-3M22 87v-3M36 87v-3M50 87v-3M64 87v-3M78 87v-3M92 87v-3"/></g>
      <path d="M26 66c-1-17 10-26 24-26s25 9 24 26c-2 8-46 8-48 0z" fill="${middle}"/><path d="M31 60c2-10 10-15 20-15 7 0 13 3 17 8-10-4-28-3-37 7z" fill="${light}"/>`,
  },

  /** A silicone spatula. */
  spatula: {
    // Drawn upright, the spatula reaches from y -12 to about 112, which is longer than the box.
    // Turning it by 52 degrees around the center makes it fit diagonally. The head comes after the
    // handle to cover where they join.
    front: () =>
      `${createGradient('silicone', ['#a5dccb', '#7fc4b0', '#5fa592'])}
      <g transform="rotate(52 50 50)"><path d="M47 34h6l2 74c0 5-10 5-10 0z" fill="#d9a468"/><path d="M49 46v58" stroke="#f0cfa0" stroke-width="1.500" stroke-linecap="round"/>
      <path d="M35-8c0-3 2-4 5-4h13c8 0 12 6 12 14v28c0 3-2 5-5 5h-4l-3 7h-6l-3-7h-4c-3 0-5-2-5-5z" fill="url(#silicone)"/><path d="M41-4v32" stroke="#fff" stroke-width="2.500" stroke-linecap="round" opacity=".5"/></g>`,
  },

  /** A jar of jam with a picture of the fruit on its label. */
  jam: {
    // The jam runs from dark to medium and back to dark, which makes the jar look round, and
    // starts 12 units below the top of the glass. The icon is placed at 50, 60, the center of the
    // label.
    front: ({ colors: [light, middle, dark], topping }) =>
      `${createGradient('jam', [dark, middle, dark])}
      <rect x="16" y="22" width="68" height="70" rx="13" fill="#e9f3f6"/><path d="M20 34h60v46c0 5-3 8-8 8H28c-5 0-8-3-8-8z" fill="url(#jam)"/>
      <rect x="22" y="8" width="56" height="17" rx="4" fill="#d9a468"/><path d="M22 19h56" stroke="#b57c43" stroke-width="2"/>
      <rect x="29" y="44" width="42" height="32" rx="4" fill="#fffdf8"/>${drawIcon(topping, 50, 60, 24)}
      <path d="M25 38v38" stroke="${light}" stroke-width="3" stroke-linecap="round" opacity=".6"/>`,
  },

  /** An oven with something rising behind its window. */
  oven: {
    // The middle icon is slightly larger and comes last, so it overlaps its neighbors.
    front: ({ topping }) =>
      drawOven(drawIcon(topping, 33, 61, 26) + drawIcon(topping, 67, 61, 26) + drawIcon(topping, 50, 62, 28)),
  },

  /** An oven with a thermometer on its rack. */
  thermometerInOven: {
    // At a scale of 0.38, the foot of the thermometer, at y 94, ends up at 38 + 94 × 0.38, or
    // about 73.7, so it stands on the rack at y 74.
    front: () => drawOven(`<g transform="translate(31 38) scale(.38)">${drawThermometer()}</g>`),
  },

  /** An oven with a cake in its tin. */
  cakeInOven: {
    // The tin follows the cake and covers its lower edge. It ends at y 57 + 17 = 74, exactly on
    // the rack. The cake takes the crust colors, so it's golden brown unless the flavor colors the
    // dough.
    front: ({ crust: [light, middle] }) =>
      drawOven(
        `${createGradient('tin', ['#8d9ba3', '#e9eff2', '#8d9ba3'])}<path d="M27 58c2-15 44-15 46 0z" fill="${middle}"/><path d="M34 53c5-7 20-8 28-4-8-1-19 0-28 4z" fill="${light}"/>
        <path d="M24 57h52l-4 17H28z" fill="url(#tin)"/>`,
      ),
  },
} satisfies Record<string, BakedGood>

/**
 * Has to remain a function declaration: `tools` refers to it while the module is still loading,
 * which works only because declarations are hoisted. A `const` here would throw.
 */
function drawThermometer() {
  // Three arcs with a radius of 28, blue, yellow and red, cover about three quarters of a circle
  // and leave the bottom open. The needle points to the upper right, where yellow meets red.
  return `${createGradient('dial', ['#b7c4cc', '#f4f8fa', '#dfe7eb', '#9fb0ba'])}
    <path d="M28 76h44l12 14c1 2 0 4-3 4H19c-3 0-4-2-3-4z" fill="url(#dial)" stroke="#8d9ba3"/><circle cx="50" cy="44" r="41" fill="url(#dial)" stroke="#8d9ba3"/><circle cx="50" cy="44" r="34" fill="#fffdf8"/>
    <g fill="none" stroke-width="5"><path d="M30 64A28 28 0 0 1 30 24" stroke="#9dbfd9"/><path d="M30 24A28 28 0 0 1 70 24" stroke="#f3d07c"/><path d="M70 24A28 28 0 0 1 70 64" stroke="#e0705f"/></g>
    <path d="M50 44L65 29" stroke="#3d4550" stroke-width="4" stroke-linecap="round"/><circle cx="50" cy="44" r="5" fill="#3d4550"/>`
}

/**
 * Puts `content` behind the window. The content isn't clipped, so it has to stay within x 11 to 89
 * and y 35 to 84, and things that stand should end at y 74, the upper bar of the rack. Its
 * gradients need ids other than `steel` and `glow`, which are taken here.
 */
function drawOven(content: string) {
  // The order creates the depth: glow, rack, content, and finally a pale slanted reflection across
  // all of them that suggests glass.
  return `${createGradient('steel', ['#5b6470', '#3d4550'], true)}<radialGradient id="glow"><stop stop-color="#ffd98a"/><stop offset="1" stop-color="#c4591b"/></radialGradient>
    <rect x="2" y="14" width="96" height="78" rx="7" fill="url(#steel)"/>
    ${[16, 30, 70, 84].map((x) => `<circle cx="${x}" cy="24" r="4" fill="#e9eff2"/>`).join('')}<rect x="40" y="20" width="20" height="8" rx="2" fill="#ffb347"/>
    <rect x="11" y="35" width="78" height="49" rx="4" fill="url(#glow)"/>
    <path d="M11 74h78M11 78h78" stroke="#6d3514" stroke-width="1.500"/>
    ${content}
    <path d="M20 35h20l-24 49h-5V54z" fill="#fff" opacity=".16"/><rect x="11" y="31" width="78" height="3" rx="1.500" fill="#e9eff2"/>`
}
