import type { List } from 'immutable'
import type { Immutable } from '@/core/util/immutable'
import { categoryLayouts, type PointShopCategory, type PointShopCategoryItem } from './mallTypes'

const { banner, notices, goods } = categoryLayouts

type CategoryItem = Immutable<PointShopCategoryItem>

/** An entry of the mall's grid, which has two columns. */
export type MallGridEntry = { key: string } & (
  | { type: typeof banner; data: List<CategoryItem> }
  | { type: typeof notices | typeof goods; data: CategoryItem; itemIndex: number }
  | { type: 'sectionTitle'; data: string }
  /** Renders nothing. Fills the second column, so that the next entry starts on a new row. */
  | { type: 'sectionPadding' }
)

function createCategoryEntries(category: Immutable<PointShopCategory>): MallGridEntry[] {
  const key = String(category.get('categoryId'))
  const items = category.get('item')
  const padding = (name: string): MallGridEntry => ({ type: 'sectionPadding', key: `${name}_padding` })
  const entry = (type: typeof notices | typeof goods, data: CategoryItem, itemIndex: number) => ({
    type,
    data,
    itemIndex,
    key: `${key}_${data.get('categoryItemId')}`,
  })

  switch (category.get('style')) {
    case banner:
      return [{ type: banner, key, data: items }, padding(key)]
    case notices:
      return items.toArray().flatMap((item, index) => {
        const notice = entry(notices, item, index)
        return [notice, padding(notice.key)]
      })
    case goods:
      return [
        { type: 'sectionTitle', key: `${key}_title`, data: category.get('title') },
        padding(`${key}_title`),
        ...items.map((item, index) => entry(goods, item, index)),
        // If the number of goods is odd, fill the last row: otherwise the next section would start there.
        ...(items.size % 2 ? [padding(key)] : []),
      ]
    default:
      return []
  }
}

export const createMallGridEntries = (categories: Immutable<PointShopCategory[]>) =>
  categories.toArray().flatMap(createCategoryEntries)
