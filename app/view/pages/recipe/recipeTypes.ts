import type { ContentRow, PaginatedResponse, VisitorState } from '@/components/content/contentItem'

/** An ingredient. `weight` is the amount with its unit, as the author typed it, e.g. "10g". */
export interface RecipeMaterial {
  /** Missing in rows that were added in the editor. */
  contentRecipeMaterialId?: number
  name: string
  weight: string
}

export interface RecipeStep {
  /** Missing in steps that were added in the editor. */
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

/** A category with its parents: one entry for each of the three levels of the category tree. */
export type ClassifyPath = ClassifyEntry[]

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
  /** The whole cover picture. `coverImage` is the part of it that the author has cropped for lists. */
  image: string
  coverImage: string
  /** Format: "yyyy-MM-dd hh:mm:ss". */
  createTime: string
  /** 2 if the recipe is published. */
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
  /** Posts with photos of what users have baked from the recipe. */
  dish: PaginatedResponse<ContentRow>
  /** Recommended recipes. */
  recipe: ContentRow[]
  experience: ContentRow[]
  classifyRecommend: (LinkedPicture & { classifyRecommendId: number })[]
  advertisements?: (LinkedPicture & { advertisementId: number })[]
  likeRecipeClient: { clientId: number }[]
  rewardRecipeClient: { clientId: number }[]
  /** Set if the recipe was created as an entry for a contest. */
  isActivityComponentDraft?: { activityContentId: number }
}

/** A suggested ingredient, with its usual unit. */
export interface MaterialTip {
  name: string
  unit: string
}

/** A recipe category. `list` contains its subcategories. */
export interface ClassifyNode {
  classifyId: number
  name: string
  list?: ClassifyNode[]
}

/** A public recipe collection, or one of a user's own recipe lists. */
export interface Collection {
  contentId: number
  /** 3 or 13: a public collection; 14: a user's default list; 15: another list of a user. */
  type: number
  title: string
  coverTitle: string
  /** Introduction, as HTML. */
  introduce: string
  coverSummary: string
  image: string
  coverImage: string
  clientName: string
  clientImage: string
  isMaster: number
  /** The number of recipes in the collection. */
  totalNum: number
  shareTitle?: string
  visitClient: VisitorState
}

export interface CollectionEntry extends ContentRow {
  dishNum: number
  /** Only set if the entry is a recipe. */
  collectionRecipe?: { material: Pick<RecipeMaterial, 'name'>[] }
}
