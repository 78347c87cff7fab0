import { addKeyAndLink, type ContentItem, type ContentRow, type VisitorState } from '@/components/content/contentItem'
import { likeAnswerRow, type RowAction, rewardRow } from '@/components/content/rowActions'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'

/** A question about a recipe, with an answer. Until somebody answers it, `answer` is missing or has no `contentId`. */
export interface RecipeQuestionItem {
  question: ContentRow
  answer?: Partial<ContentRow>
  /** May be missing for guests. */
  answerVisit?: VisitorState
}

interface AnswerItem extends Omit<ContentItem, 'image'> {}

interface RecipeAnswersParams {
  recipeContentId: string | null
  /** Id of the recipe step that the questions are about. If missing, they're about the whole recipe. */
  contentRecipeStepId?: string | null
}

/** Returns the answer as a row that links to its question. */
const toAnswerRow = ({ question, answer, answerVisit }: RecipeQuestionItem): AnswerItem => ({
  ...(answer as ContentRow),
  key: (answer as ContentRow).contentId,
  link: addKeyAndLink(question).link,
  visitClient: answerVisit ?? {},
})

/** The answers to users' questions about a recipe, or about one of its steps. Leaves out unanswered questions. */
export class RecipeAnswers extends PageHelper<AnswerItem> {
  constructor(owner: ListOwner, subject: RecipeAnswersParams, pageSize?: number) {
    const toPage = (questions: RecipeQuestionItem[]) => ({
      data: questions.filter(({ answer }) => answer?.contentId).map(toAnswerRow),
      pageSize: questions.length,
    })
    super(owner, withQuery('/search/getRecipeMoreQuestion', { ...subject }), toPage, { pageSize })
  }

  like(index: number) {
    return this.runAction(likeAnswerRow, index)
  }

  reward(index: number) {
    return this.runAction(rewardRow, index)
  }

  private async runAction(action: RowAction, index: number) {
    const answer = this.get().get('data').get(index)
    if (answer) await action(this, answer.get('key'), answer.get('contentId'))
  }
}
