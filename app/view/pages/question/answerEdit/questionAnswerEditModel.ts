import type { Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { checkDraft, type IsNew, sendOnce } from '@/core/sending/sendOnce'
import { loginState } from '@/core/session/loginState'
import { htmlToText } from '../html/htmlToText'
import { encodeText, replaceText } from '../html/replaceText'
import type { AnswerRecord } from '../questionTypes'

/** Most questions have fewer answers. */
const ALL_ANSWERS = 99

/** Finds the user's own answer in these words, and gives its id. */
async function findAnswer(questionId: string, text: string, isNew: IsNew) {
  const description = encodeText(text)
  const clientId = loginState.getClientId()
  const answer = await ask.onTap<{ content?: { answer?: Page<AnswerRecord> } } | null>('/question/getAnswers', {
    contentId: questionId,
    clientId,
    pageIndex: 0,
    pageSize: ALL_ANSWERS,
  })
  if (answer === undefined) return
  const answers = answer?.content?.answer?.data ?? []
  const isThis = (row: AnswerRecord) =>
    row.clientId === clientId && row.description === description && isNew(row.createTime)
  return answers.find(isThis)?.contentId ?? null
}

const finderFor = (questionId: string) => (isNew: IsNew, text: string) => findAnswer(questionId, text, isNew)

/** Names an answer while it is being written and sent. */
export const answerDraft = (questionId: string) => `answer ${questionId}`

interface FormerAnswer {
  html: string
  text: string
}

/** Writes a new answer, or changes the one that the screen's address names. */
export const questionAnswerEditModel = Models.createClass({
  questionId: '',
  /** Nothing for a new answer. */
  answerId: null as string | null,
  /** The answer to change, as it stands. */
  former: slot<LoadedRecord<FormerAnswer>>(),

  initialize() {
    this.questionId = this.getSegment(2) ?? ''
    this.answerId = this.getQueryArgv('answerId')
    this.former = new LoadedRecord(this, async (get) => {
      const answer = await get<{ content?: AnswerRecord }>('/question/getAnswer', { contentId: this.answerId })
      if (!answer?.content) return
      const { description: html = '' } = answer.content
      return { html, text: await htmlToText(html) }
    })
  },

  async fetch() {
    if (this.answerId) await this.former.fetch()
    else await checkDraft(answerDraft(this.questionId), finderFor(this.questionId))
  },

  /** Publishes a new answer as it was typed. Resolves to whether it stands, which it does once. */
  async addAnswer(text: string) {
    const { questionId } = this
    const description = encodeText(text)
    const sent = await sendOnce<unknown, string>(answerDraft(questionId), {
      words: text,
      title: text,
      isKept: true,
      send: () => http.post('/question/addAnswer', { contentId: questionId, description }),
      find: finderFor(questionId),
      revise: (answerId) => tell('/question/modAnswer', { contentId: answerId, description }),
    })
    return Boolean(sent)
  },

  /** Changes the text of the answer. Resolves to whether the service took it. */
  async modAnswer(text: string) {
    const description = await replaceText(this.former.get().get('html'), text)
    return tell('/question/modAnswer', { contentId: this.answerId, description })
  },
})
export type questionAnswerEditModel = InstanceType<typeof questionAnswerEditModel>
