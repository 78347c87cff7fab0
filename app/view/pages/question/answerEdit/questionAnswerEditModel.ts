import type { PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { discardDraftIfSent, type RecordTimeCheck, sendOnce } from '@/core/sending/sendOnce'
import { loginState } from '@/core/session/loginState'
import { htmlToText } from '../html/htmlToText'
import { escapeTextForHtml, replaceHtmlText } from '../html/replaceHtmlText'
import type { AnswerRecord } from '../questionTypes'

/** Number of answers to load when looking for one that the user has just sent. Most questions have fewer answers. */
const ANSWERS_PER_REQUEST = 99

/**
 * Checks whether the server has saved an answer with this text by the current user. `isNew` excludes the user's older
 * answers. Resolves to the answer's id, to null if there is none, and to undefined if the request failed.
 */
async function fetchSavedAnswerId(questionId: string, text: string, isNew: RecordTimeCheck) {
  const description = escapeTextForHtml(text).trim()
  const clientId = loginState.getClientId()
  const response = await fetchData.onTap<{ content?: { answer?: PaginatedResponse<AnswerRecord> } } | null>(
    '/question/getAnswers',
    {
      contentId: questionId,
      clientId,
      pageIndex: 0,
      pageSize: ANSWERS_PER_REQUEST,
    },
  )
  if (response === undefined) return
  const answers = response?.content?.answer?.data ?? []
  const isThis = (row: AnswerRecord) =>
    row.clientId === clientId && row.description?.trim() === description && isNew(row.createTime)
  return answers.find(isThis)?.contentId ?? null
}

const createAnswerFinder = (questionId: string) => (isNew: RecordTimeCheck, text: string) =>
  fetchSavedAnswerId(questionId, text, isNew)

export const getAnswerDraftName = (questionId: string) => `answer ${questionId}`

interface SavedAnswer {
  html: string
  text: string
}

/**
 * Publishes a new answer to the question whose id is in the screen's URL. If the URL also has an `answerId`, edits that
 * answer instead.
 */
export const questionAnswerEditModel = Models.createClass({
  questionId: '',
  /** Null for a new answer. */
  answerId: null as string | null,
  savedAnswer: declareField<LoadedRecord<SavedAnswer>>(),

  initialize() {
    this.questionId = this.getSegment(2) ?? ''
    this.answerId = this.getQueryArgv('answerId')
    this.savedAnswer = new LoadedRecord(this, async (get) => {
      const answer = await get<{ content?: AnswerRecord }>('/question/getAnswer', { contentId: this.answerId })
      if (!answer?.content) return
      const { description: html = '' } = answer.content
      return { html, text: await htmlToText(html) }
    })
  },

  async fetch() {
    if (this.answerId) await this.savedAnswer.fetch()
    else await discardDraftIfSent(getAnswerDraftName(this.questionId), createAnswerFinder(this.questionId))
  },

  /** Publishes a new answer. If the response is lost, a retry doesn't publish the answer twice. */
  async addAnswer(text: string) {
    const { questionId } = this
    const description = escapeTextForHtml(text)
    const sent = await sendOnce<unknown, string>(getAnswerDraftName(questionId), {
      content: text,
      title: text,
      isKept: true,
      send: () => http.post('/question/addAnswer', { contentId: questionId, description }),
      find: createAnswerFinder(questionId),
      revise: (answerId) => sendToServer('/question/modAnswer', { contentId: answerId, description }),
    })
    return Boolean(sent)
  },

  /** Saves the edited text of an existing answer and keeps its formatting and pictures. */
  async modAnswer(text: string) {
    const description = await replaceHtmlText(this.savedAnswer.get().get('html'), text)
    return sendToServer('/question/modAnswer', { contentId: this.answerId, description })
  },
})
export type questionAnswerEditModel = InstanceType<typeof questionAnswerEditModel>
