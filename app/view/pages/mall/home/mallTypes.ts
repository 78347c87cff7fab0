export interface PointShopCategoryItem {
  categoryItemId: number
  link: string
  image: string
  title: string
  /** Text of a notice. If it's missing, `title` is shown. */
  coverTitle?: string
  /** Price in Mulbo (the app's points). */
  point: number
  /** Number of items in stock. */
  quantity?: number
}

/** Layouts of categories, by their numbers in the API. Categories with other numbers are hidden. */
export const categoryLayouts = { banner: 1, notices: 2, goods: 3 } as const

export interface PointShopCategory {
  categoryId: number
  style: number
  title: string
  item: PointShopCategoryItem[]
}
