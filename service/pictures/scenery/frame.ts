/** Colors of wall, table and cloth. */
export type Palette = readonly [wall: string, table: string, cloth: string]

export const lightPalettes: Palette[] = [
  ['#fde7dc', '#f3c7ae', '#fff6ef'],
  ['#e4efe0', '#bdd3b3', '#f7fbf3'],
  ['#fdf0cf', '#f1d08f', '#fffaf0'],
  ['#e3ecf6', '#b9cde3', '#f6faff'],
  ['#f7e1e8', '#e8b4c4', '#fff6f9'],
  ['#ebe4f3', '#cdbde0', '#faf7fd'],
  ['#f3e6d8', '#c99e77', '#fffaf4'],
  ['#dcefec', '#a6d0c9', '#f4fbfa'],
  ['#f6efe6', '#e3d2bd', '#ffffff'],
  ['#ffe9c9', '#e9a877', '#fff8ec'],
]

const darkPalettes: Palette[] = [
  ['#6b4a3a', '#4b3227', '#f4e3d3'],
  ['#4f6b62', '#38504a', '#e8f0ea'],
  ['#4d5a74', '#364159', '#e6ebf5'],
]

export const allPalettes = [...lightPalettes, ...darkPalettes]

/** Colors of dishes: their rim and a line around it. */
export const dishColors = ['#d9cfc6', '#f0a9a0', '#9dbfd9', '#a9c9a0', '#e9c46f', '#c7b0dd']

/** What all drawings in a picture depend on. */
export interface Frame {
  width: number
  height: number
  palette: Palette
  /** Returns the next random number. A picture with the same name always gets the same numbers. */
  random: () => number
  /** SVG that covers the dish, but not the ingredients beside it: the background of a banner's text. */
  overlay: string
}

export const pick = <Item>(items: readonly Item[], random: () => number) => items[Math.floor(random() * items.length)]
