import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import type { AnswerRecord } from '../questionTypes'

/** Writes a new answer, or changes the one that the screen's address names. */
export const questionAnswerEditModel = Models.createClass({
  /** Nothing for a new answer. */
  answerId: null as string | null,
  /** What the user begins with; nothing while the answer to change hasn't come. */
  answerText: undefined as string | undefined,
  /** It was refused, or never came. */
  hasFailed: false,

  initialize() {
    this.answerId = this.getQueryArgv('answerId')
    if (!this.answerId) this.answerText = ''
  },

  async fetch() {
    if (!this.answerId) return
    const answer = await ask<{ content?: AnswerRecord }>('/question/getAnswer', { contentId: this.answerId })
    this.hasFailed = !answer?.content
    if (answer?.content) this.answerText = answer.content.description ?? ''
    this.change()
  },

  /** Publishes the text as it was typed. Resolves to whether the service took it. */
  submit(description: string) {
    return this.answerId
      ? tell('/question/modAnswer', { contentId: this.answerId, description })
      : tell('/question/addAnswer', { contentId: this.getSegment(2), description })
  },
})
export type questionAnswerEditModel = InstanceType<typeof questionAnswerEditModel>
