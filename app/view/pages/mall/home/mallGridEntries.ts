import type { List } from 'immutable'
import type { Immutable } from '@/core/util/immutable'
import { categoryStyles, type PointShopCategory, type PointShopCategoryItem } from './mallTypes'

const { banner, notices, goods } = categoryStyles

type Item = Immutable<PointShopCategoryItem>

/** What fills one of the two columns. */
export type MallGridEntry = { key: string } & (
  | { type: typeof banner; data: List<Item> }
  | { type: typeof notices | typeof goods; data: Item; itemIndex: number }
  | { type: 'sectionTitle'; data: string }
  /** Draws nothing, so that its neighbour has the row to itself. */
  | { type: 'sectionPadding' }
)

function entriesOf(category: Immutable<PointShopCategory>): MallGridEntry[] {
  const key = String(category.get('categoryId'))
  const items = category.get('item')
  const padding = (name: string): MallGridEntry => ({ type: 'sectionPadding', key: `${name}_padding` })
  const entry = (type: typeof notices | typeof goods, data: Item, itemIndex: number) => ({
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
        // Else the next section would begin beside the last of an odd number.
        ...(items.size % 2 ? [padding(key)] : []),
      ]
    default:
      return []
  }
}

export const mallGridEntries = (categories: Immutable<PointShopCategory[]>) => categories.toArray().flatMap(entriesOf)
