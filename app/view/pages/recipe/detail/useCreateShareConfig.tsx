import { ReportDialog } from '@/components/content/ReportDialog'
import { useShowShareCard } from '@/components/content/useShowShareCard'
import { page } from '@/core/page/page'
import type { RecipePageProps } from './RecipeScreen'

/**
 * Returns a function that creates the options for the share panel: the title, text and picture to share, and extra
 * buttons. The author can edit and delete the recipe, other users can report it.
 */
export function useCreateShareConfig(
  { recipeData: recipe, contentId, reasons, action }: RecipePageProps,
  isAuthor: boolean,
) {
  const showCard = useShowShareCard(() => action('fetchCard'))
  const showReport = () => {
    const clientId = recipe.get('clientId')
    const onReason = (reason: string) => action('report', clientId, reason)
    page.showView(<ReportDialog reasons={reasons} clientId={clientId} onReason={onReason} />)
  }

  const ownButtons = [
    { type: 'card', onPress: showCard },
    { type: 'config', onPress: () => page.go(`/recipe/${contentId}/edit/?isEdit=true`) },
    { type: 'trash', onPress: () => action('deleteRecipeData') },
  ]
  return () => ({
    title: `${recipe.get('title')} By ${recipe.get('clientName')}`,
    desc: recipe.get('coverSummary'),
    imgUrl: recipe.get('image'),
    contentId: recipe.get('contentId'),
    others: [{ type: 'clip' }, ...(isAuthor ? ownButtons : [{ type: 'report', onPress: showReport }])],
  })
}
