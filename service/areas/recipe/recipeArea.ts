import type { Area } from '../../area'
import { createRecipes } from './content/recipes'
import { recipeAnswers } from './recipe'

export const recipeArea: Area = {
  ids: [1001, 2999],
  contents: createRecipes,
  answers: [recipeAnswers],
}
