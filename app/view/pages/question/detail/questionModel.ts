import { linkRow, type Page } from '@/components/content/contentItem'
import { likeAnswerRow, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { everywhere } from '@/core/list/everywhere'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { toggleRow } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import type { AnswerItem, AnswerRecord, QuestionItem, QuestionRecord } from '../questionTypes'

/** The question that the screen's address names, with its answers and what their reader does to them. */
export const questionModel = Models.createClass({
  contentId: '',
  question: slot<LoadedRecord<QuestionItem>>(),
  answers: slot<PageHelper<AnswerItem>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.question = new LoadedRecord(
      this,
      '/question/getQuestion',
      { contentId: this.contentId },
      ({ content }: { content?: QuestionRecord }) => content && linkRow(content),
    )
    const subject = { contentId: this.contentId, clientId: this.getQueryArgv('clientId') ?? 0 }
    this.answers = new PageHelper(
      this,
      withQuery('/question/getAnswers', subject),
      ({ content }: { content: { answer: Page<AnswerRecord> } }) => ({
        data: content.answer.data.map((answer) => linkRow(answer)),
        count: content.answer.count,
      }),
    )
  },

  /** Resolves when the question and its answers are there. */
  fetch() {
    return Promise.all([this.fetchQuestion(), this.answers.fetch()])
  },
  /** The user may have answered it: the lists below tell as many answers as its page. */
  async fetchQuestion() {
    const { contentId } = this
    if (await this.question.fetch())
      everywhere.update({ contentId }, { answerNum: this.question.get().get('answerNum') })
  },

  /** Collects the question, or takes that back. */
  fetchClickCollect() {
    const { contentId } = this
    return toggleRow(this.question, contentId, {
      mark: ['visitClient', 'collectNum'],
      count: ['collectNum'],
      subject: { contentId },
      waitsForAnswer: true,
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
