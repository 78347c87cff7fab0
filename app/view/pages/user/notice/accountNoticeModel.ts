import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'

/** An official text, such as terms, rules or help. */
interface Notice {
  noticeId: number
  title: string
  image: string
  /** The text, as HTML. */
  content: string
}

export const accountNoticeModel = createRecordModel(
  (screen) => new LoadedRecord<Notice>(screen, '/notice/get', { noticeId: screen.getSegment(1) }),
)
export type accountNoticeModel = InstanceType<typeof accountNoticeModel>
