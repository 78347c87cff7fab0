import type { ContentRow, PaginatedResponse } from '@/components/content/contentItem'
import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { ContentType } from '@/core/router/getPageType'
import { discardDraftIfSent, type RecordTimeCheck, sendOnce } from '@/core/sending/sendOnce'
import { loginState } from '@/core/session/loginState'
import { getQuestionDraftName } from './getQuestionDraftName'

/**
 * Checks whether the server has saved a question with this title by the current user. `isNew` excludes the user's older
 * questions, which may have the same title, such as "求助" ("help"). Resolves to true if it was saved, to null if not,
 * and to undefined if the request failed.
 */
async function fetchIsQuestionSaved(title: string, recipeId: number, isNew: RecordTimeCheck) {
  const clientId = loginState.getClientId()
  const response = await fetchData.onTap<{ cookClient?: { questionAndAnswer?: PaginatedResponse<ContentRow> } } | null>(
    '/client/getQuestionAndAnswer',
    { clientId, pageIndex: 0, pageSize: 10 },
  )
  if (response === undefined) return
  const own = response?.cookClient?.questionAndAnswer?.data ?? []
  const isThis = (row: ContentRow) =>
    Number(row.type) === ContentType.QUESTION &&
    (row.coverTitle || row.title)?.trim() === title.trim() &&
    (row.recipe?.contentId ?? 0) === recipeId &&
    isNew(row.createTime)
  return own.some(isThis) || null
}

interface NewQuestion {
  title: string
  /** The description as HTML. */
  description: string
  recipeContentId?: string
  contentRecipeStepId?: string
}

const findSentQuestion = (isNew: RecordTimeCheck, { title, recipeContentId }: NewQuestion) =>
  fetchIsQuestionSaved(title, Number(recipeContentId ?? 0), isNew)

/** Called when the user opens a form with this draft, in case the server has already saved the question. */
export const discardQuestionDraftIfSent = (draft: string) => discardDraftIfSent(draft, findSentQuestion)

/** Publishes a question. If it's about a recipe or one of its steps, their ids are in the URL of the screen. */
export const newQuestionModel = Models.createClass({
  getRecipeId() {
    return this.getQueryArgv('recipeContentId') ?? undefined
  },

  /**
   * Publishes a question with an HTML description. If the response is lost, a retry doesn't publish the question twice.
   */
  async addQuestion(title: string, description: string) {
    const recipeContentId = this.getRecipeId()
    const contentRecipeStepId = this.getQueryArgv('contentRecipeStepId') ?? undefined
    const question = { title, description, recipeContentId, contentRecipeStepId }
    const sent = await sendOnce<unknown, NewQuestion>(getQuestionDraftName(recipeContentId, contentRecipeStepId), {
      content: question,
      title,
      isKept: true,
      send: () => http.post('/question/addQuestion', question),
      find: findSentQuestion,
    })
    return Boolean(sent)
  },
})
export type newQuestionModel = InstanceType<typeof newQuestionModel>
