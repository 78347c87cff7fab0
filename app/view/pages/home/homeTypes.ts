import type { ContentItem } from '@/components/content/contentItem'

/** One entry of a block at the top of the home page, as the service sends it. */
export interface CategoryItemRow {
  categoryItemId: number
  recipeContentId: number
  /** Without one a banner opens its picture, and an icon does nothing. */
  link?: string | null
  title: string
  image: string
}

/** A block at the top of the home page, as the service sends it. */
export interface CategoryRow {
  categoryId: number
  title: string
  moreLink: string
  /** 1 banner with page dots, 2 icon grid, 3 titled horizontal list, 4 plain banner. */
  style: number
  item: CategoryItemRow[] | null
}

export interface HomeConfiguration {
  /** 1: a beginner, 2: not. */
  isNewbie: number
  category: CategoryRow[]
}

/** An entry of a block, which banners, icon grid and horizontal lists share. */
export interface BannerItem {
  key: number
  recipeContentId?: number
  link?: string | null
  title: string
  image: string
}

export interface CategoryBlock {
  key: number
  title: string
  moreLink: string
  style: number
  item: BannerItem[]
}

/** A row of the home selection. */
export interface RecommendRow {
  /** The kind of content; 16 is a course. */
  contentType: number
  contentId: number
  link?: string
  /** Of a course: 1 live lesson, 2 video course, 3 beginner guide video. */
  courseOwnerType?: number
  courseId?: number
  coverTitle: string
  coverImage: string
  coverSummary?: string
  summary?: string
  clientName?: string
  clientImage?: string
  isFollow?: number
  likeNum?: number
  collectNum?: number
  /** Of a collection: the number of recipes in it. */
  totalNum?: number
  /** Of a course: the number of learners. */
  buyNum?: number
}

export interface RecommendItem extends RecommendRow {
  key: string
  link: string
}

/** A row of the home feed: on the first tab a `RecommendItem`, on all others a `ContentItem`. */
export interface FeedItem extends Partial<Omit<RecommendItem & ContentItem, 'key' | 'link'>> {
  key: string
  link: string
}

/** The newest version of the app. */
export interface AppUpdate {
  lastVersion: string
  url: string
  /** 1: the app can't be used without the update. */
  forceUpdate: number
  image: string
  description: string
}

export interface Popup {
  image: string
  url: string
}

/** A node of the category browser; its tree has three levels. */
export interface ClassifyItem {
  classifyId: number
  name: string
  image: string
  /** Of the second level: 2 shows pictures in place of tiles. */
  type?: number
  link?: string
  list: ClassifyItem[]
}

/** A recommended group of the category browser, as the service sends it. */
export interface ClassifyRecommendRow {
  /** 1: tiles (`classifys`), 2: pictures (`images`). */
  type: number
  classifyRecommendClassifyId: number
  image: string
  name: string
  classifys: { classifyId: number; name: string; image: string }[]
  images: { classifyRecommendClassifyImageId: number; image: string; link: string }[]
}

export interface VideoCollectionItem {
  contentCollectionComponentId: number
  childContentId: number
  coverTitle: string
  coverImage: string
  visitNum: number
}

export interface VideoCollection {
  contentCollectionId: number
  contentId: number
  title: string
  component: { data: VideoCollectionItem[] }
}

export interface VideoDetail {
  contentId: number
  coverTitle: string
  coverSummary: string
  clientName: string
  /** The duration as shown. */
  length: string
  visitNum: number
  /** The player, as HTML. */
  code: string
}

/** A place in a leaderboard. */
export interface RankingRow {
  rankingListId: number
  clientId: number
  clientName: string
  clientImage: string
  isFollow: number
  count: number
  showData: { contentId: number; image: string }[]
}
