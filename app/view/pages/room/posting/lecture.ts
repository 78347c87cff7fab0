import { lasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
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
}

const toCommand = ({ textType, text }: Post) => ({ textType, text, educationCourseStudentMessageId: 0 })

/**
 * What teachers say in a room, and what the user adds to it. That goes on its way when the screen closes, and who comes
 * back finds what has failed.
 */
export class Lecture {
  readonly stream: LiveStream
  readonly queue = new PostQueue<Post>(
    (post) => this.send(post),
    () => this.follow(),
  )
  private screens = 0

  constructor(
    private room: Owner,
    educationCourseId: string,
  ) {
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
