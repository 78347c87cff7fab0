import { lasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
import { drafts } from '@/core/sending/useDraft'
import { loginClientModel } from '@/core/session/loginClientModel'
import { onUserLeave } from '@/core/session/userState'
import { format, SERVER_TIME } from '@/core/util/dates'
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
}

const toCommand = ({ textType, text }: Post) => ({ textType, text, educationCourseStudentMessageId: 0 })

/**
 * What teachers say in a room, and what the user adds to it. That goes on its way when the screen closes, and who comes
 * back finds what has failed, also after the end of a session or of the app.
 */
export class Lecture {
  readonly stream: LiveStream
  readonly queue = new PostQueue<Post>(
    (post) => this.send(post),
    () => this.follow(),
  )
  private screens = 0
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
    )
    const forget = onUserLeave(() => {
      forget()
      this.queue.clear()
      this.stream.end()
    })
  }

  enter() {
    this.screens++
    this.stream.open()
  }

  leave() {
    this.screens--
    this.rest()
  }

  /** Brings back what its author has left unsent. */
  restore() {
    const posts = drafts.get<readonly Post[]>(this.draft, [])
    if (!posts.length || this.queue.posts.length) return
    const [first] = posts
    const clientId = new loginClientModel().get().get('clientId')
    this.stream.doubt({ command: toCommand(first), clientId, newest: first.newest ?? 0 })
    this.queue.restore(posts)
  }

  post(draft: NewPost) {
    this.queue.add({ ...draft, createTime: format(new Date(serviceTime()), SERVER_TIME) })
  }

  /** Gives up the post that has failed. */
  drop() {
    if (!this.queue.hasFailed) return
    this.stream.endDoubt(toCommand(this.queue.posts[0]))
    this.queue.drop()
  }

  private async send(post: Post) {
    if (post.recording && !post.text) post.text = (await uploadMedia(post.recording)) ?? ''
    return post.text !== '' && this.stream.write(toCommand(post))
  }

  private follow() {
    const { posts } = this.queue
    if (posts.length) {
      posts[0].newest ??= this.stream.newest
      drafts.set(this.draft, posts)
    } else {
      drafts.forget(this.draft)
    }
    this.room.change()
    if (!this.screens && this.queue.hasFailed) message('直播间里有消息没有发送成功')
    this.rest()
  }

  /** Nobody listens any longer, and nothing is on its way. */
  private rest() {
    if (!this.screens && !this.queue.isUnderway) this.stream.close()
  }
}

export const openLecture = lasting((room, educationCourseId) => new Lecture(room, educationCourseId))
