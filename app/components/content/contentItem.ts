import { getPageType } from '@/core/router/getPageType'
import type { Immutable } from '@/core/util/immutable'

/** Whether the current user has liked, rewarded (tipped) or saved a piece of content: 1 for yes, 0 for no. */
export interface VisitorState {
  likeNum?: number
  rewardNum?: number
  collectNum?: number
  /** 1 if the current user follows the author. */
  isFollow?: number
}

/** The recipe that a question is about, or that a user has baked and posted photos of. */
export interface LinkedRecipe {
  contentId: number
  title: string
  image: string
  clientName: string
}

/**
 * A piece of content (a recipe, a question, a post with photos of something baked, …) as the server sends it in lists.
 * Each list has only some of the optional fields.
 */
export interface ContentRow {
  contentId: number
  /** Type of the content, one of `ContentType`. It determines which page opens. */
  type: number
  title?: string
  coverTitle?: string
  /** First part of the title, shown directly before `coverTitle`. */
  prefixTitle?: string
  coverSummary?: string
  introduce?: string
  coverImage?: string
  image?: string[]
  clientId?: number
  clientName?: string
  clientImage?: string
  /** 1 if the author is a recognized expert. */
  isMaster?: number
  /** Time of publication in the server's format, e.g. "2024-03-05 20:00:00". */
  createTime?: string
  likeNum?: number
  rewardNum?: number
  commentNum?: number
  collectNum?: number
  visitNum?: number
  isFollow?: number
  visitClient?: VisitorState
  /** Link to the page for editing the content. Only set for the current user's own content. */
  editLink?: string
  recipe?: LinkedRecipe
  communityId?: number
  communityName?: string
  answerNum?: number
  /** If a question is about one step of a recipe, the number of this step. */
  recipeStepNums?: number | string
}

/** A picture in a list: its URL (`data`) and a React key. */
export interface ImageEntry {
  key: number | string
  data: string
}

/** A `ContentRow` that `toContentItem` has prepared for rendering. */
export interface ContentItem extends Omit<ContentRow, 'image'> {
  key: number | string
  link: string
  image?: ImageEntry[]
  /** Search term that is highlighted in the title. */
  keyword?: string
}

export interface ContentCellProps {
  data: Immutable<ContentItem>
  index?: number
}

/** One page of a list as the server sends it. `count` is the number of rows in the whole list. */
export interface PaginatedResponse<Row> {
  data: Row[]
  count: number
}

/**
 * Returns the rows of a page from an endpoint that sends either an array, or an object with the rows in `data`. If the
 * server has left them out because there are none, returns an empty array.
 */
export const getPageRows = <Row>(page?: Row[] | { data?: Row[] } | null): Row[] =>
  (Array.isArray(page) ? page : page?.data) ?? []

/**
 * Returns a function that converts all rows of a page with `toRow`, e.g. to add a key and a link. Pass it as the third
 * argument to `PageHelper`, which loads a list page by page.
 */
export const createPageMapper =
  <Sent, Row>(toRow: (row: Sent) => Row) =>
  ({ data, count }: PaginatedResponse<Sent>) => ({ data: data.map((row) => toRow(row)), count })

export const addKeyAndLink = <Row extends Pick<ContentRow, 'contentId' | 'type'>>(
  row: Row,
  key: string | number = row.contentId,
) => ({ ...row, key, link: getPageType(row.type, row.contentId) ?? '' })

export const toImageEntries = (images?: string[]): ImageEntry[] => (images ?? []).map((data, key) => ({ key, data }))

export const toContentItem = (row: ContentRow, key?: string | number): ContentItem => ({
  ...addKeyAndLink(row, key),
  image: toImageEntries(row.image),
  prefixTitle: row.prefixTitle || '',
  coverTitle: row.coverTitle || row.title,
  coverImage: row.coverImage || row.image?.[0],
})
