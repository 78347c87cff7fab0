import { type ContentItem, toContentItem } from '@/components/content/contentItem'
import type { SearchRecipeRow } from '@/view/shared/searchTypes'

/**
 * A search result of any type of content. Only recipes have `material`, their ingredients, and `dishNum`, the number of
 * users who have baked them.
 */
export interface SearchItem extends ContentItem {
  material?: { name: string }[]
  dishNum?: number
}

export const toSearchItem = (row: SearchRecipeRow): SearchItem => ({
  ...toContentItem(row),
  material: row.material,
  dishNum: row.dishNum,
})
