import { useRef } from 'react'
import { ReportDialog } from '@/components/content/ReportDialog'
import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import { closeLoading, openLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { page } from '@/core/page/page'
import type { RecipePageProps } from './RecipeScreen'

/** Gives what the share panel shares and offers: the author can also change the recipe, others can report it. */
export function useShare({ recipeData: recipe, contentId, reasons, action }: RecipePageProps, isAuthor: boolean) {
  /** The picture of the share card, once it has been made. */
  const card = useRef('')

  const showCard = async () => {
    if (!card.current) {
      openLoading()
      const { code, msg, data } = await action('fetchCard')
      closeLoading()
      if (code !== 0) return message(msg)
      card.current = data
    }
    page.showView(<ShareCardPopup image={card.current} />)
  }
  const showReport = () => {
    const report = (reason: string) => action('report', recipe.get('clientId'), reason)
    page.showView(<ReportDialog reasons={reasons} onReason={report} />)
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
