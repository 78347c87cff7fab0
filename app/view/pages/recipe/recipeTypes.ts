import type { ContentRow, Page, VisitorState } from '@/components/content/contentItem'

/** An ingredient. `weight` is the amount with its unit ("10g"), shown as it comes. */
export interface RecipeMaterial {
  /** Absent on rows added in the editor. */
  contentRecipeMaterialId?: number
  name: string
  weight: string
}

export interface RecipeStep {
  /** Absent on steps added in the editor. */
  contentRecipeStepId?: number
  contentId?: number
  image: string
  text: string
  remark?: string
}

export interface ClassifyEntry {
  classifyId: number
  classifyName: string
}

/** One entry for each of the three levels of the category tree. */
export type ClassifyPath = ClassifyEntry[]

/** A picture that leads to another page. */
export interface LinkedPicture {
  image: string
  link: string
}

export interface RecipeRecord {
  contentId: number
  clientId: number
  clientName: string
  clientImage: string
  isMaster: number
  title: string
  coverTitle: string
  summary: string
  coverSummary: string
  /** The cover as it was uploaded; `coverImage` is the framed part of it that cards show. */
  image: string
  coverImage: string
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  /** 2 when published. */
  state: number
  tip: string
  /** The number of servings that the amounts are for. */
  quantity: number
  unit: string
  material: RecipeMaterial[]
  step: RecipeStep[]
  classify: ClassifyPath
  communityId: number
  visitNum: number
  collectNum: number
  likeNum: number
  rewardNum: number
  visitClient: VisitorState
  /** Dishes that people made from the recipe. */
  dish: Page<ContentRow>
  recipe: ContentRow[]
  experience: ContentRow[]
  classifyRecommend: (LinkedPicture & { classifyRecommendId: number })[]
  advertisements?: (LinkedPicture & { advertisementId: number })[]
  likeRecipeClient: { clientId: number }[]
  rewardRecipeClient: { clientId: number }[]
  /** Present when the recipe was begun as an entry of an activity. */
  isActivityComponentDraft?: { activityContentId: number }
}

/** An ingredient that is usual for a category. */
export interface MaterialTip {
  name: string
  unit: string
}

/** A node of the category tree that recipes are filed in. */
export interface ClassifyNode {
  classifyId: number
  name: string
  list?: ClassifyNode[]
}

/** A recipe collection. */
export interface Collection {
  contentId: number
  /** 3 or 13: a public collection; 14 or 15: a user's own recipe list. */
  type: number
  title: string
  coverTitle: string
  /** HTML */
  introduce: string
  coverSummary: string
  image: string
  coverImage: string
  clientName: string
  clientImage: string
  isMaster: number
  /** The number of recipes in it. */
  totalNum: number
  shareTitle?: string
  visitClient: VisitorState
}

export interface CollectionEntry extends ContentRow {
  dishNum: number
  /** Present for recipes. */
  collectionRecipe?: { material: Pick<RecipeMaterial, 'name'>[] }
}
