import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { drafts } from '@/core/sending/useDraft'
import { onUserLeave } from '@/core/session/userState'
import { format, parseServerTime, SERVER_TIME_FORMAT } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { getServerTime } from '@/core/util/serverTime'
import { LiveMessageStream } from '../LiveMessageStream'
import { uploadMedia } from '../material/uploadMedia'
import type { NewPost } from '../roomActions'
import { PostQueue } from './PostQueue'

/** A message from the user, stored on the phone until the server confirms it. */
export interface PendingPost extends NewPost {
  createTime: string
  /**
   * Id of the newest message in the lecture when the app first tried to send this post. Undefined if the app hasn't
   * tried yet.
   */
  newest?: number
  /** Whether sending has failed. The user then decides whether to send, edit or delete the post. */
  hasFailed?: boolean
}

/** Unsent posts older than this aren't sent automatically, because the lecture has moved on. */
const MAX_AUTO_SEND_AGE_MS = 3_600_000
/** Maximum number of times that a recording is uploaded. Each retry waits for a working connection. */
const MAX_UPLOAD_ATTEMPTS = 3

const toPostCommand = ({ textType, text }: PendingPost) => ({ textType, text, educationCourseStudentMessageId: 0 })

/**
 * The teachers' messages in a live room, and the queue of posts that the user is sending. Sending continues after the
 * screen has closed. If the session ends or the app is closed before a post is sent, it's sent when the user comes back
 * to the room.
 */
export class LectureChannel {
  readonly stream: LiveMessageStream
  readonly queue = new PostQueue<PendingPost>(
    (post) => this.send(post),
    () => this.handleQueueChange(),
  )
  /**
   * For each open screen, a callback that is called with true when reconnecting fails, and with false when the
   * connection works again.
   */
  private connectionListeners = new Set<(isBroken: boolean) => void>()
  /** Name under which unsent posts are stored. */
  private draftName: string

  constructor(
    private room: ListOwner,
    educationCourseId: string,
  ) {
    this.draftName = `live posts ${educationCourseId}`
    this.stream = new LiveMessageStream(
      `/live/teacher?educationCourseId=${educationCourseId}`,
      { idField: 'educationCourseTeacherMessageId' },
      () => room.change(),
      (isBroken) => {
        for (const listener of this.connectionListeners) listener(isBroken)
      },
    )
    const forget = onUserLeave(() => {
      forget()
      this.queue.clear()
      this.stream.dispose()
    })
  }

  /** Called when a screen opens the room. Returns a function that the screen has to call when it closes. */
  enter(onConnectionChange: (isBroken: boolean) => void) {
    this.connectionListeners.add(onConnectionChange)
    this.stream.open()
    return () => {
      this.connectionListeners.delete(onConnectionChange)
      this.closeIfIdle()
    }
  }

  /**
   * Adds the stored posts from an earlier session or run of the app to the queue, which sends them. Posts that are too
   * old are marked as failed instead.
   */
  restore() {
    const posts = drafts.get<readonly PendingPost[]>(this.draftName, [])
    if (!posts.length || this.queue.posts.length) return
    for (const post of posts)
      post.hasFailed ||= getServerTime() - Number(parseServerTime(post.createTime)) > MAX_AUTO_SEND_AGE_MS
    this.queue.add(...posts)
  }

  post(draft: NewPost) {
    this.stream.open()
    // Restore the stored posts first: the new one is stored under the same name, and would overwrite them.
    this.restore()
    this.queue.add({ ...draft, createTime: format(new Date(getServerTime()), SERVER_TIME_FORMAT) })
  }

  /** Without a `post`, sends all failed posts again. */
  retry(post?: PendingPost) {
    this.stream.open()
    this.queue.retry(post && [post])
  }

  private async send(post: PendingPost) {
    const hasArrived = await this.uploadAndSend(post)
    const hasUserLeft = !this.connectionListeners.size && this.queue.posts.includes(post)
    if (!hasArrived && hasUserLeft) message('直播间里有消息没有发送成功')
    return hasArrived
  }

  private async uploadAndSend(post: PendingPost) {
    if (post.recording && !post.text) post.text = await this.uploadRecording(post.recording)
    if (!post.text) return false
    const { newest } = post
    post.newest ??= this.stream.newestId
    this.storeUnsent()
    return this.stream.write(toPostCommand(post), newest)
  }

  private async uploadRecording(recording: string) {
    for (let tries = 0; tries < MAX_UPLOAD_ATTEMPTS; tries++) {
      if (tries) await this.stream.renew()
      // Long videos may be uploaded at the same time. The recording and all later posts would wait for them.
      const link = await uploadMedia(recording, true)
      if (link !== undefined) return link
    }
    return ''
  }

  private storeUnsent() {
    const { posts } = this.queue
    if (posts.length) drafts.set(this.draftName, posts)
    else drafts.discard(this.draftName)
  }

  private handleQueueChange() {
    this.storeUnsent()
    this.room.change()
    this.closeIfIdle()
  }

  private closeIfIdle() {
    if (!this.connectionListeners.size && !this.queue.hasPendingPosts) this.stream.close()
  }
}

export const getSharedLectureChannel = createSharedStateGetter(
  (room, educationCourseId) => new LectureChannel(room, educationCourseId),
)
