import type { ContentRow } from '@/components/content/contentItem'
import type { RowKey } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'

/** The fields of a question or an answer on its own screen. */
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
  /** Id of the question. Its title is in `coverTitle`. */
  questionContentId?: number
}

/** A record with a list key and the link to its screen. */
type WithKeyAndLink<Row> = Row & { key: RowKey; link: string }

export type QuestionItem = WithKeyAndLink<QuestionRecord>
export type AnswerItem = WithKeyAndLink<AnswerRecord>

export type QuestionOrAnswer = Immutable<QuestionOrAnswerRecord>
export type Question = Immutable<QuestionItem>
export type Answer = Immutable<AnswerItem>
