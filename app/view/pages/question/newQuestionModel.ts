import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'

/** Asks a question, about the recipe or the step of one that the screen's address names, if any. */
export const newQuestionModel = Models.createClass({
  getRecipeId() {
    return this.getQueryArgv('recipeContentId') ?? undefined
  },

  /** The description is HTML. Resolves to whether the service took the question. */
  addQuestion(title: string, description: string) {
    return tell('/question/addQuestion', {
      title,
      description,
      recipeContentId: this.getRecipeId(),
      contentRecipeStepId: this.getQueryArgv('contentRecipeStepId') ?? undefined,
    })
  },
})
export type newQuestionModel = InstanceType<typeof newQuestionModel>
