import type { ServiceModule } from '../../serviceModule'
import { createRecipes } from './content/recipes'
import { recipeHandlers } from './recipe'

export const recipeModule: ServiceModule = {
  idRange: [1001, 2999],
  createContents: createRecipes,
  handlers: [recipeHandlers],
}
