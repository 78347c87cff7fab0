import { Models } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { htmlToText } from '../html/htmlToText'
import type { AnswerRecord } from '../questionTypes'

/** Answers are shown as HTML: these signs would begin a tag or stand for another one. */
const encode = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** Writes a new answer, or changes the one that the screen's address names. */
export const questionAnswerEditModel = Models.createClass({
  /** Nothing for a new answer. */
  answerId: null as string | null,
  /** What the user begins with; nothing while the answer to change hasn't come. */
  answerText: undefined as string | undefined,
  /** The pictures in that answer, as HTML. They stay, below the text. */
  pictures: '',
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
    if (answer?.content) {
      const description = answer.content.description ?? ''
      this.pictures = description.match(/<img\b[^>]*>/gi)?.join('') ?? ''
      this.answerText = await htmlToText(description)
    }
    this.change()
  },

  /** Publishes the text as it was typed. Resolves to whether the service took it. */
  submit(text: string) {
    const description = encode(text) + this.pictures
    return this.answerId
      ? tell('/question/modAnswer', { contentId: this.answerId, description })
      : tell('/question/addAnswer', { contentId: this.getSegment(2), description })
  },
})
export type questionAnswerEditModel = InstanceType<typeof questionAnswerEditModel>
