export interface CourseRecipeMaterial {
  educationCourseRecipeMaterialId: number
  name: string
  /**
   * Amount with its unit, e.g. "100g". A text without a number, e.g. "适量" (to taste), is never converted. Without a
   * weight, the row is a heading.
   */
  weight?: string
  /** Link to buy the ingredient: a page or a WeChat mini program. */
  wxLink?: string
  /** Link to buy the ingredient, used if there's no `wxLink`. */
  link?: string
  buyButtonText?: string
}

/** A recipe in a step or in the courseware of a course. */
export interface CourseRecipe {
  educationCourseRecipeId: number
  /** What the amounts are for, e.g. "6寸" (a 6-inch cake). Also the label of the tab if there are several recipes. */
  unit?: string
  /** Number of cakes, loaves, … that the amounts are for. The user can enter another number to convert the amounts. */
  quantity?: number
  /** Step by which the user can change the quantity or the size of the baking mold. */
  ratio?: number
  summary?: string
  /** Size of the baking mold that the recipe is written for. Each side has its unit, e.g. "20cm". */
  mouldWidth?: string
  mouldLength?: string
  materials?: readonly CourseRecipeMaterial[]
}

/** Size of a rectangular baking mold, in the units of the recipe, usually cm. */
export interface MouldSize {
  length: number
  width: number
}
