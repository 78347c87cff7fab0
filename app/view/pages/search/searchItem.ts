import { type ContentItem, toContentItem } from '@/components/content/contentItem'
import type { SearchRecipeRow } from '@/view/shared/searchTypes'

/** Any content that a search has found: recipes also tell what is in them and how many have baked them. */
export interface SearchItem extends ContentItem {
  material?: { name: string }[]
  dishNum?: number
}

export const toSearchItem = (row: SearchRecipeRow): SearchItem => ({
  ...toContentItem(row),
  material: row.material,
  dishNum: row.dishNum,
})
