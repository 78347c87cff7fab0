import type { Scene } from '../../../pictures/scenes'

/**
 * Sample data for several recipes: each variation, e.g. with another flavor, becomes a recipe of its own. Ingredients
 * are written as "name amount|name amount".
 */
export interface BaseRecipe {
  /** Path in the category tree, e.g. "点心/饼干/曲奇". */
  classify: string
  quantity: number
  unit: string
  material: string
  /** Text and picture of each step. Steps without a picture show the finished bake. */
  step: [text: string, picture?: Scene][]
  tip: string
  /** A frequent question about the recipe, and its answer. */
  question: [string, string]
  variations: Variation[]
}

export interface Variation {
  name: string
  summary: string
  picture: Scene
  /** Additional ingredients. If the base recipe has an ingredient with the same name, this amount is used instead. */
  material?: string
  /** Ingredient of the base recipe that the first ingredient in `material` replaces, also in the texts of the steps. */
  replacedIngredient?: string
  /** An additional step, inserted at this index. */
  step?: [index: number, text: string]
}
