import { drawIcon, type IconName } from '../icons'
import type { BakedGood } from './bakedGood'
import { breads } from './breads'
import { cakes } from './cakes'
import { cookies } from './cookies'
import { desserts } from './desserts'
import { createLook, type Flavor, flavorColors, type Look } from './paint'
import { pastries } from './pastries'
import { smallCakes } from './smallCakes'
import { tools } from './tools'
import { isFruit } from './toppings'

const drawings = { ...breads, ...cakes, ...cookies, ...desserts, ...pastries, ...smallCakes, ...tools }
type DrawingName = keyof typeof drawings

/**
 * The main object of a picture: a baked good or tool, optionally with a flavor, e.g. "cake-matcha", or an icon. If a
 * drawing and an icon have the same name, e.g. "croissant", the drawing is used.
 */
export type MainObject = IconName | DrawingName | `${DrawingName}-${Flavor}`

/** What a picture shows: the main object, and up to three ingredients around it, most important first. */
export type Scene = [hero: MainObject, ...sides: IconName[]]

/** Splits a main object into its name and its flavor, which is "vanilla" by default. */
function parse(hero: MainObject): [name: string, flavor: Flavor] {
  const lastPart = hero.split('-').at(-1) ?? ''
  return Object.hasOwn(flavorColors, lastPart)
    ? [hero.slice(0, -lastPart.length - 1), lastPart as Flavor]
    : [hero, 'vanilla']
}

/** Returns the drawing of the main object, or undefined if it's an icon. */
export function findDrawing(hero: MainObject): BakedGood | undefined {
  const [name] = parse(hero)
  return Object.hasOwn(drawings, name) ? drawings[name as DrawingName] : undefined
}

export const isTool = (hero: MainObject) => Object.hasOwn(tools, parse(hero)[0])

export function createSceneLook([hero, ...sides]: Scene, random: () => number): Look {
  // Put fruit on top rather than milk or a spoon. Breads are drawn with other ingredients, too, such as cheese.
  const topping = sides.find(isFruit) ?? sides[0] ?? 'strawberry'
  return createLook(parse(hero)[1], topping, random)
}

/** Draws the main object of a scene. `x` is its center, and `bottom` the y coordinate of its lower edge. */
export function drawMainObject(scene: Scene, x: number, bottom: number, size: number, random: () => number) {
  const drawing = findDrawing(scene[0])
  if (!drawing) return drawIcon(scene[0] as IconName, x, bottom - size * 0.46, size)
  const look = createSceneLook(scene, random)
  return drawing.front
    ? `<g transform="translate(${x - size / 2} ${bottom - size * 0.95}) scale(${size / 100})">${drawing.front(look)}</g>`
    : `<g transform="translate(${x} ${bottom - size * 0.5}) scale(${size / 108})">${drawing.above?.(look)}</g>`
}
