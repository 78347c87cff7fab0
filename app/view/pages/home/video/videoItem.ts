import { type ContentRow, createPageMapper } from '@/components/content/contentItem'

export type VideoItem = Pick<ContentRow, 'contentId' | 'coverTitle' | 'coverImage' | 'visitNum'> & {
  key: number
  link: string
}

export const toVideoRows = createPageMapper(
  (video: ContentRow): VideoItem => ({ ...video, key: video.contentId, link: `/video/${video.contentId}` }),
)
