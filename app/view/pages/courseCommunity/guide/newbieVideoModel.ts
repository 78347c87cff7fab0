import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { toggleRow } from '@/core/list/rows'

/** The fields that can contain the video's URL. The first one that isn't empty is used. */
const VIDEO_URL_FIELDS = ['videoUrl2', 'hDVideoUrl2', 'sDVideoUrl2', 'videoUrl', 'hDVideoUrl', 'sDVideoUrl'] as const

export interface GuideVideoCourse {
  educationCourseId: number
  /** Id for actions that work with any content, such as adding to the favorites. */
  contentId: number
  title: string
  image: string
  step?: Partial<Record<(typeof VIDEO_URL_FIELDS)[number], string>>[]
  introduces?: {
    /** A part of the description as HTML. */
    introduce: string
  }[]
  /** Whether the video is in the user's favorites. The server sends a boolean, or 1 and 0. */
  isCollect?: boolean | number
}

const toGuideVideo = (course: GuideVideoCourse) => ({
  ...course,
  /** URL of the video; empty if there is none. */
  uri: VIDEO_URL_FIELDS.map((name) => course.step?.[0]?.[name]).find(Boolean) ?? '',
})

/** The video whose id is in the page's URL. It belongs to the beginners' guide or the baking encyclopedia. */
export const newbieVideoModel = Models.createClass({
  contentId: '',
  video: declareField<LoadedRecord<ReturnType<typeof toGuideVideo>>>(),

  initialize() {
    this.contentId = this.getQueryArgv('contentId') ?? ''
    this.video = new LoadedRecord(this, '/education/getStartClass', { educationCourseId: this.contentId }, toGuideVideo)
  },

  fetch() {
    return this.video.fetch()
  },

  /** Adds the video to the user's favorites, or removes it. */
  collect() {
    const contentId = this.video.get().get('contentId')
    return toggleRow(this.video, contentId, {
      statePath: ['isCollect'],
      otherStatePaths: [['visitClient', 'collectNum']],
      subject: { contentId },
      send: () => http.post('/article/collect', { contentId }),
    })
  },
})
export type newbieVideoModel = InstanceType<typeof newbieVideoModel>
