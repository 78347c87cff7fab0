import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { toggleRow } from '@/core/list/rows'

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
  /** "" when there is none. */
  uri: VIDEOS.map((name) => course.step?.[0]?.[name]).find(Boolean) ?? '',
})

/** The video of the guide that the screen's address names. */
export const newbieVideoModel = Models.createClass({
  contentId: '',
  video: slot<LoadedRecord<ReturnType<typeof complete>>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId') ?? ''
    this.video = new LoadedRecord(this, '/education/getStartClass', { educationCourseId: this.contentId }, complete)
  },

  fetch() {
    return this.video.fetch()
  },

  /** Collects the video, or takes that back. */
  collect() {
    const contentId = this.video.get().get('contentId')
    return toggleRow(this.video, contentId, {
      mark: ['isCollect'],
      answerMark: ['visitClient', 'collectNum'],
      subject: { contentId },
      send: () => http.post('/article/collect', { contentId }),
    })
  },
})
export type newbieVideoModel = InstanceType<typeof newbieVideoModel>
