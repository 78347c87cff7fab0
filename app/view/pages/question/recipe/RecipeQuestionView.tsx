import { QuestionCell } from '@/components/content/QuestionCell'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { useStable } from '@/core/util/useStable'
import { AskBar } from './AskBar'
import type { RecipeQuestionController } from './RecipeQuestionController'

export function RecipeQuestionView({ data, clientId, draft, action }: PageProps<RecipeQuestionController>) {
  const like = useStable((index: number) => action('like', index))
  const reward = useStable((index: number) => action('reward', index))
  return (
    <>
      <NavBar left={{ type: 'back' }} />
      <ListView {...listProps(data)} cell={QuestionCell} cellProps={{ clientId, like, reward }} />
      <AskBar draft={draft} ask={(title) => action('addQuestion', title)} />
    </>
  )
}
