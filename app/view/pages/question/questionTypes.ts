import type { ContentRow } from '@/components/content/contentItem'
import type { RowKey } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'

/** The fields that a question and an answer have in common when they are loaded for their own screen. */
interface QuestionOrAnswerRecord extends Omit<ContentRow, 'image'> {
  title: string
  /** HTML, or plain text. */
  description?: string
  image: string
  /** Title, description and picture for sharing. If they are empty, the app uses those of the question or answer. */
  shareTitle: string
  shareDescription: string
  shareImage: string
}

export interface QuestionRecord extends QuestionOrAnswerRecord {}

export interface AnswerRecord extends QuestionOrAnswerRecord {
  /** Id of the answered question, whose title is in `coverTitle`. */
  questionContentId?: number
}

type WithKeyAndLink<Row> = Row & { key: RowKey; link: string }

export type QuestionItem = WithKeyAndLink<QuestionRecord>
export type AnswerItem = WithKeyAndLink<AnswerRecord>

export type QuestionOrAnswer = Immutable<QuestionOrAnswerRecord>
export type Question = Immutable<QuestionItem>
export type Answer = Immutable<AnswerItem>
