import { addKeyAndLink, type PaginatedResponse } from '@/components/content/contentItem'
import { likeAnswerRow, rewardRow } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { mountedLists } from '@/core/list/mountedLists'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { toggleRow } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import type { AnswerItem, AnswerRecord, QuestionItem, QuestionRecord } from '../questionTypes'

export const questionModel = Models.createClass({
  contentId: '',
  question: declareField<LoadedRecord<QuestionItem>>(),
  answers: declareField<PageHelper<AnswerItem>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.question = new LoadedRecord(
      this,
      '/question/getQuestion',
      { contentId: this.contentId },
      ({ content }: { content?: QuestionRecord }) => content && addKeyAndLink(content),
    )
    const subject = { contentId: this.contentId, clientId: this.getQueryArgv('clientId') ?? 0 }
    this.answers = new PageHelper(
      this,
      withQuery('/question/getAnswers', subject),
      ({ content }: { content: { answer: PaginatedResponse<AnswerRecord> } }) => ({
        data: content.answer.data.map((answer) => addKeyAndLink(answer)),
        count: content.answer.count,
      }),
    )
  },

  fetch() {
    return Promise.all([this.fetchQuestion(), this.answers.fetch()])
  },
  /**
   * Also updates the number of answers in the lists on other screens, because the user may have just added an answer.
   */
  async fetchQuestion() {
    const { contentId } = this
    if (await this.question.fetch())
      mountedLists.updateRecord({ contentId }, { answerNum: this.question.get().get('answerNum') })
  },

  /** Adds the question to the user's favorites, or removes it. */
  fetchClickCollect() {
    const { contentId } = this
    return toggleRow(this.question, contentId, {
      statePath: ['visitClient', 'collectNum'],
      countPath: ['collectNum'],
      subject: { contentId },
      waitsForResponse: true,
      send: () => http.post('/question/collect', { contentId }),
    })
  },

  agreeAnswer(key: RowKey) {
    return likeAnswerRow(this.answers, key, Number(key))
  },
  rewardAnswer(key: RowKey) {
    return rewardRow(this.answers, key, Number(key))
  },
})
export type questionModel = InstanceType<typeof questionModel>
