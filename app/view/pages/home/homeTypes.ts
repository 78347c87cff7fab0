import type { ContentItem } from '@/components/content/contentItem'

/** An entry of a block above the home feed, as the server sends it. */
export interface CategoryBlockItemRow {
  categoryItemId: number
  recipeContentId: number
  /** Path to open. Without it, pressing a banner shows its picture in full size, and pressing an icon does nothing. */
  link?: string | null
  title: string
  image: string
}

/** A block above the home feed, e.g. a banner or a row of icons, as the server sends it. */
export interface CategoryBlockData {
  categoryId: number
  title: string
  moreLink: string
  /** 1: banner with titles, 2: grid of icons, 3: horizontal list with a heading, 4: banner without titles. */
  style: number
  item: CategoryBlockItemRow[] | null
}

export interface HomePageResponse {
  /** 1 if the user is a beginner, 2 if not. */
  isNewbie: number
  category?: CategoryBlockData[]
}

/** An entry of a block: a slide of a banner, an icon of a grid, or a picture in a list. */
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

/** A row in the first tab of the home feed, as the server sends it. */
export interface RecommendRow {
  /** One of the values of `ContentType`, e.g. 16 for a course. */
  contentType: number
  contentId: number
  link?: string
  /** Only for courses: 1 for a live lesson, 2 for a video course, 3 for a video of the beginner guide. */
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
  /** Number of recipes in the collection. Only for collections. */
  totalNum?: number
  /** Number of users who take the course. Only for courses. */
  buyNum?: number
}

export interface RecommendItem extends RecommendRow {
  key: string
  link: string
}

/** A row of the home feed: a `RecommendItem` in the first tab, a `ContentItem` in all others. */
export interface FeedItem extends Partial<Omit<RecommendItem & ContentItem, 'key' | 'link'>> {
  key: string
  link: string
}

export interface AppUpdate {
  lastVersion: string
  url: string
  /** 1 if users have to install the update to continue using the app. */
  forceUpdate: number
  image: string
  description: string
}

export interface Popup {
  image: string
  url: string
}

/** A recipe category. Categories form a tree with three levels. */
export interface ClassifyItem {
  classifyId: number
  name: string
  image: string
  /** Only on the second level: 2 if `list` is shown as large pictures instead of tiles with names. */
  type?: number
  link?: string
  list: ClassifyItem[]
}

/** A group of recommended categories, or of pictures that link to other pages, as the server sends it. */
export interface ClassifyRecommendRow {
  /** 1 if the group contains categories (`classifys`), 2 if it contains pictures (`images`). */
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
  /** Duration as minutes and seconds, e.g. "02:48". */
  length: string
  visitNum: number
  /** HTML of the video player. */
  code: string
}

/** A user in a leaderboard, as the server sends it. */
export interface RankingRow {
  rankingListId: number
  clientId: number
  clientName: string
  clientImage: string
  isFollow: number
  count: number
  showData: { contentId: number; image: string }[]
}
