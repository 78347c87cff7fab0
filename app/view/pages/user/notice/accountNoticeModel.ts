import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'

/** A text of the service: terms, rules, help. */
interface Notice {
  noticeId: number
  title: string
  image: string
  /** HTML */
  content: string
}

/** The notice that the screen's address names. */
export const accountNoticeModel = recordModel(
  (screen) => new LoadedRecord<Notice>(screen, '/notice/get', { noticeId: screen.getSegment(1) }),
)
export type accountNoticeModel = InstanceType<typeof accountNoticeModel>
