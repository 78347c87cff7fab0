import { type ContentItem, type ContentRow, linkRow, type VisitorState } from '@/components/content/contentItem'
import { MARKS } from '@/components/content/rowActions'
import { http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { type Owner, toggleRow } from '@/core/list/rows'
import { ContentType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import { isMarked } from '@/core/util/isMarked'

/** A question about a recipe with its answer, which has no `contentId` until somebody answers. */
export interface RecipeQuestionItem {
  question: ContentRow
  answer: Partial<ContentRow>
  answerVisit: VisitorState
}

interface AnswerItem extends Omit<ContentItem, 'image'> {}

interface Subject {
  recipeContentId: string | null
  /** A step of the recipe; the whole recipe when absent. */
  contentRecipeStepId?: string | null
}

/** An answer leads to its question. */
const toRow = ({ question, answer, answerVisit }: RecipeQuestionItem): AnswerItem => {
  const asked = linkRow(question)
  if (!answer.contentId) return asked
  return {
    ...(answer as ContentRow),
    key: answer.contentId,
    link: asked.link,
    isLike: isMarked(answerVisit.likeNum),
    isReward: isMarked(answerVisit.rewardNum),
  }
}

/** The answers to what people have asked about a recipe or one of its steps. */
export class RecipeAnswers extends PageHelper<AnswerItem> {
  constructor(owner: Owner, subject: Subject, pageSize?: number) {
    const toRows = (questions: RecipeQuestionItem[]) => ({ data: questions.map(toRow) })
    super(owner, withQuery('/search/getRecipeMoreQuestion', { ...subject }), toRows, { pageSize })
  }

  /** Questions that nobody has answered are held, since the service counts them, but not shown. */
  override get() {
    return super.get().update('data', (rows) => rows.filter((row) => Number(row.get('type')) === ContentType.ANSWER))
  }

  override async fetch() {
    const isLoaded = await super.fetch()
    return isLoaded && !this.size ? this.fetchNext() : isLoaded
  }

  /** A page without an answer makes the list no longer, so that nobody could reach its end again. */
  override async fetchNext(): Promise<boolean> {
    const formerSize = this.size
    const isLoaded = await super.fetchNext()
    return isLoaded && this.size === formerSize && this.get().get('hasMore') ? this.fetchNext() : isLoaded
  }

  like(index: number) {
    return this.mark(index, 'isLike', 'likeNum', '/question/like')
  }

  reward(index: number) {
    return this.mark(index, 'isReward', 'rewardNum', '/content/reward')
  }

  private get size() {
    return this.get().get('data').size
  }

  private async mark(index: number, mark: 'isLike' | 'isReward', count: 'likeNum' | 'rewardNum', path: string) {
    const answer = this.get().get('data').get(index)
    if (!answer) return
    const subject = { contentId: answer.get('contentId') }
    await toggleRow(this, answer.get('key'), {
      mark: [mark],
      answerMark: ['visitClient', count],
      marks: MARKS[count],
      count: [count],
      subject,
      waitsForAnswer: true,
      send: () => http.post(path, subject),
    })
  }
}
