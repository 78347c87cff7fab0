import { withLoading } from '@/core/dialog/loading'
import { openTopTip } from '@/core/dialog/tips'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { newQuestionModel } from '../newQuestionModel'
import { RecipeQuestionView } from './RecipeQuestionView'
import { recipeQuestionModel } from './recipeQuestionModel'

/** What people have asked about a recipe, where one can ask too. */
export const RecipeQuestionController = Controllers.createClass({
  models: { model: recipeQuestionModel, newQuestionModel },

  initialize() {
    this.loadView(RecipeQuestionView)
  },

  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  fetch() {
    return this.model.answers.fetch()
  },
  fetchMore() {
    return this.model.answers.fetchNext()
  },
  like(index: number) {
    this.model.answers.like(index)
  },
  reward(index: number) {
    this.model.answers.reward(index)
  },

  async addQuestion(title: string) {
    const isAsked = await withLoading(this.newQuestionModel.addQuestion(title, ''))
    if (!isAsked) return
    openTopTip('提问成功，解答后将通知你！')
    if (this.isOnTop()) page.back()
  },

  render() {
    return { data: this.model.answers.get(), clientId: this.model.getQueryArgv('clientId') ?? undefined }
  },
})
export type RecipeQuestionController = InstanceType<typeof RecipeQuestionController>
