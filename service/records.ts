import type { CommunityBind } from '@/view/pages/account/accountTypes'
import type { ClassifyEntry, RecipeMaterial, RecipeStep } from '@/view/pages/recipe/recipeTypes'
import type { Scene } from './pictures/scenes'

export interface Member {
  clientId: number
  name: string
  image: string
  /** What the member says about baking. */
  sign: string
  createTime: string
  isMaster: number
  /** "" without a bound phone. */
  phone: string
  areaCode: string
  password: string
  binds: SocialBind[]
  /** May do nothing but appeal. */
  isBlocked?: boolean
  mail: string
  gender: number
  /** Where the member lives, as told to others. */
  address: string
  /** Where parcels go. */
  delivery?: { receiver: string; phone: string; address: string }
}

/** The first id that the service gives. Those of the sample content are smaller. */
export const FIRST_NEW_ID = 1_000_001

/** Has registered since the start, and done nothing before that. */
export const isNewcomer = ({ clientId }: Member) => clientId >= FIRST_NEW_ID

/** A social login; `openId` is the user's id on the other side. */
export interface SocialBind extends CommunityBind {
  openId: string
}

/** The kinds of content by the number that selects their page. */
export const kinds = {
  article: 1,
  recipe: 2,
  videoSeries: 3,
  dish: 4,
  question: 6,
  answer: 7,
  video: 12,
  collection: 13,
  menu: 15,
  course: 16,
} as const

interface AnyContent {
  contentId: number
  /** The author. */
  clientId: number
  title: string
  summary: string
  /** What the sample pictures show. */
  picture?: Scene
  image: string
  /** The part of the picture that cards show. */
  coverImage: string
  createTime: string
  visitNum: number
  likeNum: number
  rewardNum: number
  collectNum: number
}

export interface Recipe extends AnyContent {
  type: typeof kinds.recipe
  /** 1 a draft, 2 published. */
  state: number
  tip: string
  quantity: number
  unit: string
  material: RecipeMaterial[]
  step: RecipeStep[]
  classify: ClassifyEntry[]
  communityId: number
  tribeId?: number
  /** The activity that the recipe was begun for. */
  activityContentId?: number
}

export interface Dish extends AnyContent {
  type: typeof kinds.dish
  recipeId?: number
  images?: string[]
  communityId?: number
  tribeId?: number
  /** The course whose homework it is. */
  courseId?: number
}

export interface Answer extends AnyContent {
  type: typeof kinds.answer
  questionId: number
  /** The text as HTML, or as it was typed. */
  description: string
}

export interface Question extends AnyContent {
  type: typeof kinds.question
  /** HTML. */
  description: string
  recipeId?: number
  /** The `contentRecipeStepId` of the step that it is about. */
  stepId?: number
}

interface ContentList extends AnyContent {
  /** The ids of what is in it, newest first. */
  entries: number[]
}

export interface Collection extends ContentList {
  type: typeof kinds.collection
}

export interface VideoSeries extends ContentList {
  type: typeof kinds.videoSeries
}

/** A recipe list of a member's own. */
export interface Menu extends ContentList {
  type: typeof kinds.menu
}

export interface Course extends AnyContent {
  type: typeof kinds.course
  courseId: number
  /** 1 live lesson, 2 video course, 3 beginner guide video. */
  ownerType: number
  /** 1 a single course, 2 a series. */
  courseType: number
  price: number
  buyNum: number
  /** Of a series: the `courseId` of each of its courses, and when it is on sale, if that is limited. */
  parts?: number[]
  beginTime?: string
  endTime?: string
}

export interface Article extends AnyContent {
  type: typeof kinds.article
  /** Its text, a paragraph each. */
  body: string[]
}

export interface Video extends AnyContent {
  type: typeof kinds.video
  length: string
}

export type Content = Recipe | Dish | Answer | Question | Collection | VideoSeries | Menu | Course | Article | Video

export interface Comment {
  contentId: number
  /** The content under which it stands. */
  rootContentId: number
  /** What it answers: the content or another comment. */
  commentContentId: number
  /** The comment whose thread it belongs to; its own id when it begins one. */
  floorContentId: number
  clientId: number
  text: string
  createTime: string
}
