import { getPageType } from '@/core/router/getPageType'
import type { Immutable } from '@/core/util/immutable'

/** What the viewer has done with a piece of content: 1 when done, 0 when not. */
export interface VisitorState {
  likeNum?: number
  rewardNum?: number
  collectNum?: number
  /** The viewer follows the author. */
  isFollow?: number
}

/** A recipe that a dish or a question belongs to. */
export interface LinkedRecipe {
  contentId: number
  title: string
  image: string
  clientName: string
}

/** One piece of content as the lists of the service send it. Each list sends the members that it needs. */
export interface ContentRow {
  contentId: number
  /** The kind of content, which selects its page. */
  type: number
  title?: string
  coverTitle?: string
  /** Words shown ahead of the cover title. */
  prefixTitle?: string
  coverSummary?: string
  introduce?: string
  coverImage?: string
  image?: string[]
  clientId?: number
  clientName?: string
  clientImage?: string
  /** 1 when the author is a recognised expert. */
  isMaster?: number
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime?: string
  likeNum?: number
  rewardNum?: number
  commentNum?: number
  collectNum?: number
  visitNum?: number
  isFollow?: number
  visitClient?: VisitorState
  /** Leads the author to the form that changes it. */
  editLink?: string
  recipe?: LinkedRecipe
  communityId?: number
  communityName?: string
  /** Of a question. */
  answerNum?: number
  /** The step of the recipe that a question is about. */
  recipeStepNums?: number | string
}

/** A picture with its position in the list that it belongs to. */
export interface ImageEntry {
  key: number | string
  data: string
}

/** A row that its list has completed: it has a key, a link and everything that a card shows. */
export interface ContentItem extends Omit<ContentRow, 'image'> {
  key: number | string
  link: string
  image?: ImageEntry[]
  /** What the user has searched for: the title shows it in colour. */
  keyword?: string
  /** The viewer has liked or rewarded the answer. */
  isLike?: boolean
  isReward?: boolean
}

/** What every card for a row gets. */
export interface ContentCellProps {
  data: Immutable<ContentItem>
  index?: number
}

/** A page of a list, with the number of all its rows. */
export interface Page<Row> {
  data: Row[]
  count: number
}

/** Reads a page whose rows get a key, a link or the like: `new PageHelper(this, path, pageOf(toRow))`. */
export const pageOf =
  <Sent, Row>(toRow: (row: Sent) => Row) =>
  ({ data, count }: Page<Sent>) => ({ data: data.map((row) => toRow(row)), count })

/** Gives a row its key and the link to its page: what every list needs. */
export const linkRow = <Row extends Pick<ContentRow, 'contentId' | 'type'>>(
  row: Row,
  key: string | number = row.contentId,
) => ({ ...row, key, link: getPageType(row.type, row.contentId) ?? '' })

export const toImageEntries = (images?: string[]): ImageEntry[] => (images ?? []).map((data, key) => ({ key, data }))

/** Completes a row for cards: what its author left empty is taken from the rest of it. */
export const toContentItem = (row: ContentRow, key?: string | number): ContentItem => ({
  ...linkRow(row, key),
  image: toImageEntries(row.image),
  prefixTitle: row.prefixTitle || '',
  coverTitle: row.coverTitle || row.title,
  coverImage: row.coverImage || row.image?.[0],
})
