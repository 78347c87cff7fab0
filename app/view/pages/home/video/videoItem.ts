import { type ContentRow, mapPageRows } from '@/components/content/contentItem'

export type VideoItem = Pick<ContentRow, 'contentId' | 'coverTitle' | 'coverImage' | 'visitNum'> & {
  key: number
  link: string
}

/** Converts a page of videos from the server to list rows, by adding a key and a link to each video. */
export const toVideoRows = mapPageRows(
  (video: ContentRow): VideoItem => ({ ...video, key: video.contentId, link: `/video/${video.contentId}` }),
)
