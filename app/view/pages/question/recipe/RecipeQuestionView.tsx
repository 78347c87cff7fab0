import { QuestionCell } from '@/components/content/QuestionCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { useStableCallback } from '@/core/util/useStableCallback'
import { QuestionInputBar } from './QuestionInputBar'
import type { RecipeQuestionController } from './RecipeQuestionController'

export function RecipeQuestionView({ data, clientId, draftName, action }: PageProps<RecipeQuestionController>) {
  const like = useStableCallback((index: number) => action('like', index))
  const reward = useStableCallback((index: number) => action('reward', index))
  return (
    <>
      <NavBar left={{ type: 'back' }} />
      <ListView {...getListProps(data)} cell={QuestionCell} cellProps={{ clientId, like, reward }} />
      <QuestionInputBar draftName={draftName} ask={(title) => action('addQuestion', title)} />
    </>
  )
}
