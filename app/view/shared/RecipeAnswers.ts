import { addKeyAndLink, type ContentItem, type ContentRow, type VisitorState } from '@/components/content/contentItem'
import { LIKE_REWARD_FIELD_PATHS } from '@/components/content/rowActions'
import { http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { type ListOwner, toggleRow } from '@/core/list/rows'
import { ContentType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import { parseServerFlag } from '@/core/util/parseServerFlag'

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

/** Returns the answer as a row that links to its question, or the question itself if nobody has answered it yet. */
const toAnswerRow = ({ question, answer, answerVisit }: RecipeQuestionItem): AnswerItem => {
  const asked = addKeyAndLink(question)
  if (!answer?.contentId) return asked
  return {
    ...(answer as ContentRow),
    key: answer.contentId,
    link: asked.link,
    isLike: parseServerFlag(answerVisit?.likeNum),
    isReward: parseServerFlag(answerVisit?.rewardNum),
  }
}

/** List of the answers to users' questions about a recipe, or about one of its steps. */
export class RecipeAnswers extends PageHelper<AnswerItem> {
  constructor(owner: ListOwner, subject: RecipeAnswersParams, pageSize?: number) {
    const toRows = (questions: RecipeQuestionItem[]) => ({ data: questions.map(toAnswerRow) })
    super(owner, withQuery('/search/getRecipeMoreQuestion', { ...subject }), toRows, { pageSize })
  }

  /**
   * Returns only the answers. The list also keeps the questions without an answer: the request for the next page has to
   * say how many rows of both kinds are already loaded.
   */
  override get() {
    return super.get().update('data', (rows) => rows.filter((row) => Number(row.get('type')) === ContentType.ANSWER))
  }

  override async fetch() {
    const isLoaded = await super.fetch()
    return isLoaded && !this.size ? this.fetchNext() : isLoaded
  }

  /**
   * Loads more pages until there is a new answer. If the visible list didn't grow, the user couldn't scroll to its end
   * again to load the next page.
   */
  override async fetchNext(): Promise<boolean> {
    const formerSize = this.size
    const isLoaded = await super.fetchNext()
    return isLoaded && this.size === formerSize && this.get().get('hasMore') ? this.fetchNext() : isLoaded
  }

  like(index: number) {
    return this.toggleMark(index, 'isLike', 'likeNum', '/question/like')
  }

  reward(index: number) {
    return this.toggleMark(index, 'isReward', 'rewardNum', '/content/reward')
  }

  private get size() {
    return this.get().get('data').size
  }

  private async toggleMark(index: number, mark: 'isLike' | 'isReward', count: 'likeNum' | 'rewardNum', path: string) {
    const answer = this.get().get('data').get(index)
    if (!answer) return
    const subject = { contentId: answer.get('contentId') }
    await toggleRow(this, answer.get('key'), {
      statePath: [mark],
      responseStatePath: ['visitClient', count],
      allStatePaths: LIKE_REWARD_FIELD_PATHS[count],
      countPath: [count],
      subject,
      waitsForResponse: true,
      send: () => http.post(path, subject),
    })
  }
}
