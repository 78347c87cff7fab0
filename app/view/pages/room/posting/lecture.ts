import { lasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
import { drafts } from '@/core/sending/useDraft'
import { onUserLeave } from '@/core/session/userState'
import { format, readTime, SERVER_TIME } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { serviceTime } from '@/core/util/serviceTime'
import { LiveStream } from '../LiveStream'
import { uploadMedia } from '../material/uploadMedia'
import type { NewPost } from '../roomActions'
import { PostQueue } from './PostQueue'

/** A message on its way to the lecture. */
export interface Post extends NewPost {
  createTime: string
  /** The id of the newest message when its turn came. From then on it may have arrived. */
  newest?: number
  /** Its author says what becomes of it. */
  hasFailed?: boolean
}

/** Later on it is no longer what the students are hearing about. */
const TOPICAL_TIME = 3_600_000
/** A recording that the service doesn't answer so often, over a line that works, can't be stored. */
const TRIES = 3

const toCommand = ({ textType, text }: Post) => ({ textType, text, educationCourseStudentMessageId: 0 })

/**
 * What teachers say in a room, and what the user adds to it. That goes on its way when the screen closes, also after the
 * end of a session or of the app, once its author is back.
 */
export class Lecture {
  readonly stream: LiveStream
  readonly queue = new PostQueue<Post>(
    (post) => this.send(post),
    () => this.follow(),
  )
  /** Of each open screen what it does when the line stays broken, and when it is back. */
  private screens = new Set<(isBroken: boolean) => void>()
  /** The name under which what has not arrived waits for its author. */
  private draft: string

  constructor(
    private room: Owner,
    educationCourseId: string,
  ) {
    this.draft = `live posts ${educationCourseId}`
    this.stream = new LiveStream(
      `/live/teacher?educationCourseId=${educationCourseId}`,
      { id: 'educationCourseTeacherMessageId' },
      () => room.change(),
      (isBroken) => {
        for (const onLine of this.screens) onLine(isBroken)
      },
    )
    const forget = onUserLeave(() => {
      forget()
      this.queue.clear()
      this.stream.end()
    })
  }

  /** Opens it for a screen. Gives what the screen calls when it closes. */
  enter(onLine: (isBroken: boolean) => void) {
    this.screens.add(onLine)
    this.stream.open()
    return () => {
      this.screens.delete(onLine)
      this.rest()
    }
  }

  /** Goes on with what its author has left unsent. */
  restore() {
    const posts = drafts.get<readonly Post[]>(this.draft, [])
    if (!posts.length || this.queue.posts.length) return
    for (const post of posts) post.hasFailed ||= serviceTime() - Number(readTime(post.createTime)) > TOPICAL_TIME
    this.queue.add(...posts)
  }

  post(draft: NewPost) {
    this.stream.open()
    // What its author has left unsent is kept under the same name.
    this.restore()
    this.queue.add({ ...draft, createTime: format(new Date(serviceTime()), SERVER_TIME) })
  }

  /** Sends again what has failed, or one of it. What waits for the line goes as soon as it can. */
  retry(post?: Post) {
    this.stream.open()
    this.queue.retry(post && [post])
  }

  private async send(post: Post) {
    const hasArrived = await this.deliver(post)
    const isLeft = !this.screens.size && this.queue.posts.includes(post)
    if (!hasArrived && isLeft) message('直播间里有消息没有发送成功')
    return hasArrived
  }

  private async deliver(post: Post) {
    if (post.recording && !post.text) post.text = await this.store(post.recording)
    if (!post.text) return false
    const { newest } = post
    post.newest ??= this.stream.newest
    this.keep()
    return this.stream.write(toCommand(post), newest)
  }

  /** Gives the recording's address, or "" when it can't be stored. */
  private async store(recording: string) {
    for (let tries = 0; tries < TRIES; tries++) {
      if (tries) await this.stream.renew()
      const link = await uploadMedia(recording)
      if (link !== undefined) return link
    }
    return ''
  }

  private keep() {
    const { posts } = this.queue
    if (posts.length) drafts.set(this.draft, posts)
    else drafts.forget(this.draft)
  }

  private follow() {
    this.keep()
    this.room.change()
    this.rest()
  }

  /** Nobody listens any longer, and nothing is on its way. */
  private rest() {
    if (!this.screens.size && !this.queue.isUnderway) this.stream.close()
  }
}

export const openLecture = lasting((room, educationCourseId) => new Lecture(room, educationCourseId))
