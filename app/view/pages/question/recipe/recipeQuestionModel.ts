import { declareField, Models } from '@/core/framework/createClass'
import { RecipeAnswers } from '@/view/shared/RecipeAnswers'

/** The answered questions about the recipe or recipe step whose id is in the screen's URL. */
export const recipeQuestionModel = Models.createClass({
  answers: declareField<RecipeAnswers>(),

  initialize() {
    const subject = {
      recipeContentId: this.getQueryArgv('recipeContentId'),
      contentRecipeStepId: this.getQueryArgv('contentRecipeStepId'),
    }
    this.answers = new RecipeAnswers(this, subject)
  },
})
export type recipeQuestionModel = InstanceType<typeof recipeQuestionModel>
