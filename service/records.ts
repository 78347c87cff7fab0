import type { CommunityBind } from '@/view/pages/account/accountTypes'
import type { ClassifyEntry, RecipeMaterial, RecipeStep } from '@/view/pages/recipe/recipeTypes'
import type { Scene } from './pictures/scenes'

export interface Member {
  clientId: number
  name: string
  image: string
  /** The member's short description of themselves on the profile page. */
  sign: string
  createTime: string
  isMaster: number
  /** Empty if no phone number is bound. */
  phone: string
  areaCode: string
  password: string
  socialLogins: SocialLogin[]
  /** Blocked members can only submit an appeal. */
  isBlocked?: boolean
  mail: string
  gender: number
  /** Address in the member's profile, which other members don't see. Items from the mall are sent to `delivery`. */
  address: string
  delivery?: { receiver: string; phone: string; address: string }
}

/** First id for records that are created while the server runs. Sample content has smaller ids. */
export const FIRST_NEW_ID = 1_000_001

/** Whether the member has registered since the server started, and so has no sample data such as letters or points. */
export const isNewMember = ({ clientId }: Member) => clientId >= FIRST_NEW_ID

/** A social login that is bound to an account. `openId` is the user's id at WeChat or QQ. */
export interface SocialLogin extends CommunityBind {
  openId: string
}

/** The number with which the API identifies each type of content. The app opens a different page for each type. */
export const contentTypes = {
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

/** States of a recipe, with their numbers in the API. */
export const recipeStates = { draft: 1, published: 2 } as const

interface BaseContent {
  contentId: number
  /** Id of the member who published this content. */
  clientId: number
  title: string
  summary: string
  /** What the generated sample picture shows. Undefined for content that members create in the app. */
  picture?: Scene
  image: string
  /** Cropped version of `image` for cards in lists. */
  coverImage: string
  createTime: string
  visitNum: number
  likeNum: number
  rewardNum: number
  collectNum: number
}

export interface Recipe extends BaseContent {
  type: typeof contentTypes.recipe
  /** A value of `recipeStates`. */
  state: number
  tip: string
  quantity: number
  unit: string
  material: RecipeMaterial[]
  step: RecipeStep[]
  classify: ClassifyEntry[]
  communityId: number
  tribeId?: number
  /** For a draft: id of the activity, e.g. a contest, that the recipe joins when it's published. */
  activityContentId?: number
}

/** A post in which a member shows something that they have baked. */
export interface Dish extends BaseContent {
  type: typeof contentTypes.dish
  recipeId?: number
  images?: string[]
  communityId?: number
  tribeId?: number
  /** The course for which this dish is homework. */
  courseId?: number
}

export interface Answer extends BaseContent {
  type: typeof contentTypes.answer
  questionId: number
  /** The answer's text, as HTML or plain text. */
  description: string
}

export interface Question extends BaseContent {
  type: typeof contentTypes.question
  /** The question's details, as HTML. */
  description: string
  recipeId?: number
  /** `contentRecipeStepId` of the recipe step that the question is about. */
  stepId?: number
}

interface BaseContentList extends BaseContent {
  /** Ids of the contents in the list, newest first. */
  entries: number[]
}

export interface Collection extends BaseContentList {
  type: typeof contentTypes.collection
}

export interface VideoSeries extends BaseContentList {
  type: typeof contentTypes.videoSeries
}

/** A member's own recipe list. */
export interface Menu extends BaseContentList {
  type: typeof contentTypes.menu
}

export interface Course extends BaseContent {
  type: typeof contentTypes.course
  courseId: number
  /** 1 live lesson, 2 video course, 3 video of the beginner guide. */
  ownerType: number
  /** 1 single course, 2 series. */
  courseType: number
  price: number
  buyNum: number
  /** For a series: the `courseId`s of its courses. */
  seriesCourseIds?: number[]
  /** For a series that is sold only for a limited time: when the sale begins and ends. */
  beginTime?: string
  endTime?: string
}

export interface Article extends BaseContent {
  type: typeof contentTypes.article
  /** The article's paragraphs, as plain text. */
  body: string[]
}

export interface Video extends BaseContent {
  type: typeof contentTypes.video
  length: string
}

export type Content = Recipe | Dish | Answer | Question | Collection | VideoSeries | Menu | Course | Article | Video

export interface Comment {
  contentId: number
  /** Id of the content that the comment is about. */
  rootContentId: number
  /** Id of the content or comment that this comment replies to. */
  commentContentId: number
  /** Id of the first comment in the thread. For the first comment, this is its own id. */
  floorContentId: number
  clientId: number
  text: string
  createTime: string
}
