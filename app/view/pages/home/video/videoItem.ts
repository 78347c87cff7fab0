import { type ContentRow, mapPageRows } from '@/components/content/contentItem'

export type VideoItem = Pick<ContentRow, 'contentId' | 'coverTitle' | 'coverImage' | 'visitNum'> & {
  key: number
  link: string
}

export const toVideoRows = mapPageRows(
  (video: ContentRow): VideoItem => ({ ...video, key: video.contentId, link: `/video/${video.contentId}` }),
)
