/** One of the user's recipe lists. */
export interface RecipeMenu {
  contentId: number
  type: number
  coverTitle: string
  /** The number of recipes in it. */
  totalNum: number
  /** The recipe asked about is in this list. */
  hasAdded: boolean
  coverImages: string[]
}
