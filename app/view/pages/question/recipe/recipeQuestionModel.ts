import { Models, slot } from '@/core/framework/createClass'
import { RecipeAnswers } from '@/view/shared/RecipeAnswers'

/** The answered questions about the recipe, or the step of one, that the screen's address names. */
export const recipeQuestionModel = Models.createClass({
  answers: slot<RecipeAnswers>(),

  initialize() {
    const subject = {
      recipeContentId: this.getQueryArgv('recipeContentId'),
      contentRecipeStepId: this.getQueryArgv('contentRecipeStepId'),
    }
    this.answers = new RecipeAnswers(this, subject)
  },
})
export type recipeQuestionModel = InstanceType<typeof recipeQuestionModel>
