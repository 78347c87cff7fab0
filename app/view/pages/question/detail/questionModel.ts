import { linkRow, type Page } from '@/components/content/contentItem'
import { likeAnswerRow, rewardRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { recordIn, toggleRow } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import { rec, toImmutable } from '@/core/util/immutable'
import type { AnswerItem, AnswerRecord, Question, QuestionRecord } from '../questionTypes'

/** The question that the screen's address names, with its answers and what their reader does to them. */
export const questionModel = Models.createClass({
  contentId: '',
  /** Has no `contentId` until it has come. */
  questionData: rec({}) as unknown as Question,
  /** The last load was refused or never answered. */
  hasFailed: false,
  answers: slot<PageHelper<AnswerItem>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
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

  getQuestionData() {
    return this.questionData
  },

  async fetch() {
    const answer = await ask<{ content?: QuestionRecord }>('/question/getQuestion', { contentId: this.contentId })
    this.hasFailed = !answer?.content
    if (answer?.content) this.questionData = toImmutable(linkRow(answer.content))
    this.change()
  },

  getAnswersData() {
    return this.answers.get()
  },
  fetchAnswers() {
    return this.answers.fetch()
  },
  fetchAnswersMore() {
    return this.answers.fetchNext()
  },

  /** Collects the question, or takes that back. */
  fetchClickCollect() {
    const { contentId } = this
    return toggleRow(recordIn(this, 'questionData'), contentId, {
      mark: ['visitClient', 'collectNum'],
      count: ['collectNum'],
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
