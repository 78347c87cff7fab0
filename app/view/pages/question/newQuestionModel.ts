import { Models } from '@/core/framework/createClass'
import { sendOnce } from '@/core/page/sendOnce'
import { getOwnPostsPath } from '@/view/shared/getOwnPostsPath'

/** Publishes a question. If it's about a recipe or one of its steps, their ids are in the URL of the screen. */
export const newQuestionModel = Models.createClass({
  getRecipeId() {
    return this.getQueryArgv('recipeContentId') ?? undefined
  },

  /** `description` is HTML. Resolves to true if the question is published. */
  async addQuestion(title: string, description: string) {
    const recipeContentId = this.getRecipeId()
    const contentRecipeStepId = this.getQueryArgv('contentRecipeStepId') ?? undefined
    const question = { title, description, recipeContentId, contentRecipeStepId }
    return Boolean(await sendOnce('/question/addQuestion', question, getOwnPostsPath('questionPage')))
  },
})
export type newQuestionModel = InstanceType<typeof newQuestionModel>
