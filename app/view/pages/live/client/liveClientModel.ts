import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { LiveLessonCard } from '@/view/shared/liveLesson'

interface LiveMyInfo {
  client: { image: string; name: string; isTeacher?: boolean | number }
  /** The next lesson. Its `image` is empty when there is none. */
  course: LiveLessonCard
  /** How many messages are unread. */
  letterNum: number
}

/** The user's own corner of the live lessons. */
export const liveClientModel = Models.createClass({
  /** Undefined until it has come. */
  info: slot<Immutable<LiveMyInfo> | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const info = await ask<LiveMyInfo>('/live/getMyInfo')
    this.hasFailed = !info
    if (info) this.info = toImmutable(info)
    this.change()
  },
})
export type liveClientModel = InstanceType<typeof liveClientModel>
