import { QuestionCell } from '@/components/content/QuestionCell'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { AskBar } from './AskBar'
import type { RecipeQuestionController } from './RecipeQuestionController'

export const RecipeQuestionView = Views.createClass<RecipeQuestionController>()({
  like(index: number) {
    this.action('like', index)
  },
  reward(index: number) {
    this.action('reward', index)
  },

  render() {
    const { data, clientId, draft } = this.props
    return (
      <>
        <NavBar left={{ type: 'back' }} />
        <ListView
          {...listProps(data)}
          cell={QuestionCell}
          cellProps={{ clientId, like: this.like, reward: this.reward }}
        />
        <AskBar draft={draft} ask={(title) => this.action('addQuestion', title)} />
      </>
    )
  },
})
