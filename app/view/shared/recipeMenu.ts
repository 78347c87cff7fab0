/** One of the user's recipe lists. */
export interface RecipeMenu {
  contentId: number
  type: number
  coverTitle: string
  /** Number of recipes in the list. */
  totalNum: number
  /** Whether the list already contains the recipe for which the user is choosing lists. */
  hasAdded: boolean
  coverImages: string[]
}
