export interface CourseRecipeMaterial {
  educationCourseRecipeMaterialId: number
  name: string
  /** A number with its unit, such as "100g". A text without a number never changes; without a text the row is a heading. */
  weight?: string
  /** Where to buy it: a page or a WeChat mini program. */
  wxLink?: string
  /** The same for those without `wxLink`. */
  link?: string
  buyButtonText?: string
}

/** One recipe of a course's step or courseware. */
export interface CourseRecipe {
  educationCourseRecipeId: number
  /** What the amounts are for, such as "6寸"; among several recipes the name of this one. */
  unit?: string
  /** The quantity that the amounts are for. */
  quantity?: number
  /** By how much the quantity and the sides of the mould are changed. */
  ratio?: number
  summary?: string
  /** The sides of the course's own mould, each with its unit: "20cm". */
  mouldWidth?: string
  mouldLength?: string
  materials?: readonly CourseRecipeMaterial[]
}

/** The sides of a rectangular mould. */
export interface MouldSize {
  length: number
  width: number
}
