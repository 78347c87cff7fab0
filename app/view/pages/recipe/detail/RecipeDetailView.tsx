import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { RecipeDetailController } from './RecipeDetailController'
import { RecipeScreen } from './RecipeScreen'

export const RecipeDetailView = Views.createClass<RecipeDetailController>()({
  render() {
    const { recipeData, loading } = this.props
    if (!recipeData.get('clientId')) return <LoadingPage {...loading} />
    return <RecipeScreen {...this.props} action={this.action} />
  },
})
