import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { recordIn, toggleRow } from '@/core/list/rows'
import { loginState } from '@/core/session/loginState'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** The best definition first, and of each the server that is preferred. */
const VIDEOS = ['videoUrl2', 'hDVideoUrl2', 'sDVideoUrl2', 'videoUrl', 'hDVideoUrl', 'sDVideoUrl'] as const

export interface GuideVideoCourse {
  educationCourseId: number
  /** Its id among all content. */
  contentId: number
  title: string
  image: string
  step?: Partial<Record<(typeof VIDEOS)[number], string>>[]
  introduces?: {
    /** HTML. */
    introduce: string
  }[]
  /** A flag, or 1 and 0. */
  isCollect?: boolean | number
}

const complete = (course: GuideVideoCourse) => ({
  ...course,
  key: course.educationCourseId,
  /** "" when there is none. */
  uri: VIDEOS.map((name) => course.step?.[0]?.[name]).find(Boolean) ?? '',
})
export type GuideVideo = Immutable<ReturnType<typeof complete>>

/** The video of the guide that the screen's address names. */
export const newbieVideoModel = Models.createClass({
  contentId: '',
  /** Who has asked for it: not everybody may watch it. */
  clientId: 0,
  /** Undefined until it has come. */
  video: slot<GuideVideo | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.contentId = this.getQueryArgv('contentId') ?? ''
  },

  /** Gives the video once it is there. */
  async fetch() {
    this.clientId = loginState.getClientId()
    this.video = undefined
    this.hasFailed = false
    this.change()
    const course = await ask<GuideVideoCourse>('/education/getStartClass', { educationCourseId: this.contentId })
    this.hasFailed = !course
    if (course) this.video = toImmutable(complete(course))
    this.change()
    return this.video
  },

  /** Collects the video, or takes that back. */
  async collect() {
    const { video } = this
    if (!video) return
    await toggleRow(recordIn(this, 'video'), video.get('key'), {
      mark: ['isCollect'],
      answerMark: ['visitClient', 'collectNum'],
      send: () => http.post('/article/collect', { contentId: video.get('contentId') }),
    })
  },
})
export type newbieVideoModel = InstanceType<typeof newbieVideoModel>
