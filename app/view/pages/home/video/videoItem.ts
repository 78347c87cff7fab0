import { type ContentRow, pageOf } from '@/components/content/contentItem'

export type VideoItem = Pick<ContentRow, 'contentId' | 'coverTitle' | 'coverImage' | 'visitNum'> & {
  key: number
  link: string
}

/** Gives the videos of a page their keys and links. */
export const toVideoPage = pageOf(
  (video: ContentRow): VideoItem => ({ ...video, key: video.contentId, link: `/video/${video.contentId}` }),
)
