import type { Scene } from '../../../pictures/scenes'

/** A recipe with its variations. Ingredients are written as "name amount|name amount". */
export interface BaseRecipe {
  /** The path in the category tree. */
  classify: string
  quantity: number
  unit: string
  material: string
  /** What to do, each with a picture; a step without one shows the finished bake. */
  step: [text: string, picture?: Scene][]
  tip: string
  /** A question that readers ask, and its answer. */
  question: [string, string]
  variations: Variation[]
}

export interface Variation {
  name: string
  summary: string
  picture: Scene
  /** Ingredients that it has on top; one of the same name takes the other's place. */
  material?: string
  /** The ingredient whose part the first of them plays, in the steps too. */
  insteadOf?: string
  /** A step of its own, and the place where it comes in. */
  step?: [index: number, text: string]
}
