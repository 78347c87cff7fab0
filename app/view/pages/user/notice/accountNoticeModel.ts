import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'

/** A text of the service: terms, rules, help. */
interface Notice {
  noticeId: number
  title: string
  image: string
  /** HTML */
  content: string
}

/** The notice that the screen's address names. It has no id before it has been fetched. */
export const accountNoticeModel = Models.createClass({
  noticeData: rec({}) as Immutable<Partial<Notice>>,
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const notice = await ask<Notice>('/notice/get', { noticeId: this.getSegment(1) })
    this.hasFailed = !notice
    if (notice) this.noticeData = toImmutable(notice)
    this.change()
  },

  getNoticeData() {
    return this.noticeData
  },
})
export type accountNoticeModel = InstanceType<typeof accountNoticeModel>
