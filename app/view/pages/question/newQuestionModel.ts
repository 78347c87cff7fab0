import type { ContentRow, Page } from '@/components/content/contentItem'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { ContentType } from '@/core/router/getPageType'
import { checkDraft, type IsNew, sendOnce } from '@/core/sending/sendOnce'
import { loginState } from '@/core/session/loginState'
import { questionDraft } from './questionDraft'

/** Finds a new question by this user. Several may have a title like "求助". */
async function findQuestion(title: string, recipeId: number, isNew: IsNew) {
  const clientId = loginState.getClientId()
  const answer = await ask.onTap<{ cookClient?: { questionAndAnswer?: Page<ContentRow> } } | null>(
    '/client/getQuestionAndAnswer',
    { clientId, pageIndex: 0, pageSize: 10 },
  )
  if (answer === undefined) return
  const own = answer?.cookClient?.questionAndAnswer?.data ?? []
  const isThis = ({ type, coverTitle, recipe, createTime }: ContentRow) =>
    Number(type) === ContentType.QUESTION &&
    coverTitle?.trim() === title.trim() &&
    (recipe?.contentId ?? 0) === recipeId &&
    isNew(createTime)
  return own.some(isThis) || null
}

interface Question {
  title: string
  /** As HTML. */
  description: string
  recipeContentId?: string
  contentRecipeStepId?: string
}

const find = (isNew: IsNew, { title, recipeContentId }: Question) =>
  findQuestion(title, Number(recipeContentId ?? 0), isNew)

/** For a page that offers a question which the user has begun: see `checkDraft`. */
export const checkQuestion = (draft: string) => checkDraft(draft, find)

/** Asks a question, about the recipe or the step of one that the screen's address names, if any. */
export const newQuestionModel = Models.createClass({
  getRecipeId() {
    return this.getQueryArgv('recipeContentId') ?? undefined
  },

  /** The description is HTML. Resolves to whether the question stands, which it does once. */
  async addQuestion(title: string, description: string) {
    const recipeContentId = this.getRecipeId()
    const contentRecipeStepId = this.getQueryArgv('contentRecipeStepId') ?? undefined
    const question = { title, description, recipeContentId, contentRecipeStepId }
    const sent = await sendOnce<unknown, Question>(questionDraft(recipeContentId, contentRecipeStepId), {
      words: question,
      title,
      isKept: true,
      send: () => http.post('/question/addQuestion', question),
      find,
    })
    return Boolean(sent)
  },
})
export type newQuestionModel = InstanceType<typeof newQuestionModel>
