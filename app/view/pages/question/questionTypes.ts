import type { ContentRow } from '@/components/content/contentItem'
import type { RowKey } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'

/** A question or an answer with all its text. */
interface WrittenRecord extends Omit<ContentRow, 'image'> {
  title: string
  /** HTML, or plain text. */
  description?: string
  image: string
  /** What the service wants to be shared; "" where it leaves that to the app. */
  shareTitle: string
  shareDescription: string
  shareImage: string
}

export interface QuestionRecord extends WrittenRecord {}

export interface AnswerRecord extends WrittenRecord {
  /** The question that it answers. Its title is the answer's `coverTitle`. */
  questionContentId?: number
}

/** A record that its model has completed by `linkRow`. */
type Linked<Row> = Row & { key: RowKey; link: string }

export type QuestionItem = Linked<QuestionRecord>
export type AnswerItem = Linked<AnswerRecord>

export type Written = Immutable<WrittenRecord>
export type Question = Immutable<QuestionItem>
export type Answer = Immutable<AnswerItem>
