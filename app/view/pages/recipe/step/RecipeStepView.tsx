import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { RecipeStepController } from './RecipeStepController'
import { StepViewer } from './StepViewer'

export const RecipeStepView = Views.createClass<RecipeStepController>()({
  render() {
    const { recipeData, loading, stepNum } = this.props
    if (!recipeData.get('contentId')) return <LoadingPage {...loading} />
    const changeQuantity = (quantity: string) => this.action('fetch', quantity)
    return <StepViewer recipe={recipeData} firstIndex={stepNum} changeQuantity={changeQuantity} />
  },
})
