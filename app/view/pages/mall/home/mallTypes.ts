export interface PointShopCategoryItem {
  categoryItemId: number
  link: string
  image: string
  title: string
  /** The text of a notice, in place of its title. */
  coverTitle?: string
  /** The price in Mulbo. */
  point: number
  /** How many are left. */
  quantity?: number
}

/** How a category is shown. The app leaves out any other. */
export const categoryStyles = { banner: 1, notices: 2, goods: 3 } as const

export interface PointShopCategory {
  categoryId: number
  style: number
  title: string
  item: PointShopCategoryItem[]
}
