import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { RecipeEditController } from './RecipeEditController'
import { RecipeEditor } from './RecipeEditor'

export const RecipeEditView = Views.createClass<RecipeEditController>()({
  render() {
    const { recipeData, loading } = this.props
    // What was not loaded can't be edited: a save would put it in the recipe's place.
    if (!recipeData.has('contentId')) return <LoadingPage title="创建食谱" {...loading} />
    return <RecipeEditor {...this.props} action={this.action} />
  },
})
