import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { emojiPictureNames } from '@/components/content/emojiPictureNames'

/** The icons that pictures can use, by their names in the package at `ICON_PACKAGE_PATH`. */
const iconNames = [
  ...['shortcake', 'birthday-cake', 'cupcake', 'bread', 'baguette-bread', 'croissant', 'cookie', 'doughnut', 'pie'],
  ...['custard', 'pancakes', 'waffle', 'bagel', 'pretzel', 'moon-cake', 'pizza', 'sandwich', 'ice-cream', 'dango'],
  ...['chocolate-bar', 'candy', 'honey-pot', 'glass-of-milk', 'egg', 'butter', 'cheese-wedge', 'salt', 'hot-beverage'],
  ...['strawberry', 'cherries', 'blueberries', 'lemon', 'tangerine', 'peach', 'mango', 'banana', 'red-apple', 'grapes'],
  ...['kiwi-fruit', 'coconut', 'chestnut', 'peanuts', 'roasted-sweet-potato', 'carrot', 'tomato', 'herb', 'olive'],
  ...['cherry-blossom', 'blossom', 'tulip', 'bowl-with-spoon', 'spoon', 'teapot', 'bubble-tea'],
  ...['wrapped-gift', 'ribbon', 'sparkles', 'graduation-cap', 'clapper-board', 'trophy', 'calendar', 'shopping-bags'],
  ...['books', 'memo', 'speech-balloon', 'crown', 'coin'],
  ...['woman-light', 'woman-cook-light', 'girl-light', 'man-cook-light', 'woman-artist-light', 'man-beard-light'],
  ...['old-woman-light', 'boy-light', 'woman-student-light', 'teacher-light', 'rabbit-face', 'cat-face', 'bear'],
  ...['1st-place-medal', '2nd-place-medal', '3rd-place-medal', 'sports-medal', 'military-medal', 'star', 'fire'],
  ...['bell', 'envelope', 'megaphone', 'studio-microphone', 'headphone', 'camera', 'light-bulb', 'alarm-clock'],
  ...['package', 'ticket', 'red-envelope', 'money-bag', 'balance-scale', 'thermometer', 'kitchen-knife', 'cooking'],
  ...[
    'party-popper',
    'balloon',
    'red-heart',
    'four-leaf-clover',
    'game-die',
    'snowflake',
    'seedling',
    'christmas-tree',
  ],
  ...['watermelon', 'pineapple', 'pear', 'avocado', 'ear-of-corn', 'rice-ball', 'jack-o-lantern', 'fork-and-knife'],
  ...['fox', 'panda', 'koala', 'penguin', 'woman-curly-hair-light', 'man-student-light', 'woman-farmer-light'],
  ...Object.values(emojiPictureNames),
] as const

export type IconName = (typeof iconNames)[number]

const ICON_PACKAGE_PATH = 'node_modules/@iconify-json/fluent-emoji/icons.json'
const ICON_CACHE_PATH = 'node_modules/.cache/panquo/icons.json'

/**
 * Returns the SVG content of the icons by name. The icon package is 100 MB of JSON, so the icons in use are cached in a
 * small file.
 */
function loadIcons(): Record<string, string> {
  if (existsSync(ICON_CACHE_PATH)) {
    const icons = JSON.parse(readFileSync(ICON_CACHE_PATH, 'utf8'))
    if (iconNames.every((name) => name in icons)) return icons
  }
  const { icons } = JSON.parse(readFileSync(ICON_PACKAGE_PATH, 'utf8'))
  const used = Object.fromEntries(iconNames.map((name) => [name, icons[name].body]))
  mkdirSync(dirname(ICON_CACHE_PATH), { recursive: true })
  writeFileSync(ICON_CACHE_PATH, JSON.stringify(used))
  return used
}

let icons: Record<string, string> | undefined

/** Returns the SVG content of an icon, which is 32 × 32 units. */
function getIcon(name: IconName) {
  icons ??= loadIcons()
  if (!Object.hasOwn(icons, name)) throw new Error(`There is no drawing "${name}"`)
  // The filters for inner shadows make half-transparent pixels opaque, so that edges look jagged. Keep them soft.
  return icons[name].replaceAll(' 127 0"', ' 1 0"')
}

/** Draws an icon with its center at x, y. `turn` is in degrees. */
export function drawIcon(name: IconName, x: number, y: number, size: number, turn = 0) {
  const scale = size / 32
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-16 -16)">${getIcon(name)}</g>`
}
