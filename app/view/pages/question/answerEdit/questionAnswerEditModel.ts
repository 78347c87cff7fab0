import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { sendOnce } from '@/core/page/sendOnce'
import { createDraftQuestion } from '@/view/shared/createDraftQuestion'
import { getOwnPostsPath } from '@/view/shared/getOwnPostsPath'
import { htmlToText } from '../html/htmlToText'
import { escapeTextForHtml, replaceHtmlText } from '../html/replaceHtmlText'
import type { AnswerRecord } from '../questionTypes'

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
  draftName: '',
  savedAnswer: declareField<LoadedRecord<SavedAnswer>>(),

  initialize() {
    this.questionId = this.getSegment(2) ?? ''
    this.answerId = this.getQueryArgv('answerId')
    this.draftName = this.answerId ? `changed answer ${this.answerId}` : `answer ${this.questionId}`
    const askAboutDraft = createDraftQuestion(this.draftName, this.__controller.__key)
    this.savedAnswer = new LoadedRecord(this, async (get) => {
      await askAboutDraft()
      const answer = await get<{ content?: AnswerRecord }>('/question/getAnswer', { contentId: this.answerId })
      if (!answer?.content) return
      const { description: html = '' } = answer.content
      return { html, text: await htmlToText(html) }
    })
  },

  async fetch() {
    if (this.answerId) await this.savedAnswer.fetch()
  },

  /** Publishes a new answer. Resolves to true if it's saved. */
  async addAnswer(text: string) {
    const answer = { contentId: this.questionId, description: escapeTextForHtml(text) }
    return Boolean(await sendOnce('/question/addAnswer', answer, getOwnPostsPath('questionPage')))
  },

  /** Saves the edited text of an existing answer and keeps its formatting and pictures. */
  async modAnswer(text: string) {
    const description = await replaceHtmlText(this.savedAnswer.get().get('html'), text)
    return sendToServer('/question/modAnswer', { contentId: this.answerId, description })
  },
})
export type questionAnswerEditModel = InstanceType<typeof questionAnswerEditModel>
