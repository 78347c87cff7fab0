import { LoadingView } from '@/core/dialog/LoadingView'
import { ErrorPage } from '@/core/framework/ErrorPage'
import { Views } from '@/core/framework/Views'
import type { RecipeStepController } from './RecipeStepController'
import { StepViewer } from './StepViewer'

export const RecipeStepView = Views.createClass<RecipeStepController>()({
  render() {
    const { recipeData, hasFailed, stepNum } = this.props
    if (!recipeData.get('contentId')) {
      return hasFailed ? <ErrorPage onReload={() => this.action('fetch')} /> : <LoadingView />
    }
    const changeQuantity = (quantity: string) => this.action('fetch', quantity)
    return <StepViewer recipe={recipeData} firstIndex={stepNum} changeQuantity={changeQuantity} />
  },
})
