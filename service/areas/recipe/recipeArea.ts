import type { Area } from '../../area'
import { createRecipes } from './content/recipes'
import { recipeHandlers } from './recipe'

export const recipeArea: Area = {
  idRange: [1001, 2999],
  createContents: createRecipes,
  handlers: [recipeHandlers],
}
