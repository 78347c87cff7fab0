import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'

/** A text of the service: terms, rules, help. */
interface Notice {
  noticeId: number
  title: string
  image: string
  /** HTML */
  content: string
}

/** The notice that the screen's address names. */
export const accountNoticeModel = recordModel((screen) =>
  ask<Notice>('/notice/get', { noticeId: screen.getSegment(1) }),
)
export type accountNoticeModel = InstanceType<typeof accountNoticeModel>
