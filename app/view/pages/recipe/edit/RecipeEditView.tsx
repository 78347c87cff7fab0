import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { RecipeEditController } from './RecipeEditController'
import { RecipeEditor } from './RecipeEditor'

export const RecipeEditView = Views.createClass<RecipeEditController>()({
  render() {
    const { recipeData, hasFailed } = this.props
    // What was not loaded can't be edited: a save would put it in the recipe's place.
    if (!recipeData.get('contentId')) {
      return <LoadingPage title="创建食谱" hasFailed={hasFailed} onRetry={() => this.action('fetch')} />
    }
    return <RecipeEditor {...this.props} action={this.action} />
  },
})
