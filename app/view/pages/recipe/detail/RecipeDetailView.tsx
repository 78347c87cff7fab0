import { LoadingView } from '@/core/dialog/LoadingView'
import { ErrorPage } from '@/core/framework/ErrorPage'
import { Views } from '@/core/framework/Views'
import type { RecipeDetailController } from './RecipeDetailController'
import { RecipeScreen } from './RecipeScreen'

export const RecipeDetailView = Views.createClass<RecipeDetailController>()({
  render() {
    const { recipeData, hasFailed } = this.props
    if (recipeData.get('clientId')) return <RecipeScreen {...this.props} action={this.action} />
    return hasFailed ? <ErrorPage onReload={() => this.action('retry')} /> : <LoadingView />
  },
})
