import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { CourseBanner, CourseCategoryBlock, CourseListItem } from '@/view/shared/educationTypes'

/** A block's entries are either courses or banners: both have what the other's view reads. */
type Entry = Partial<CourseListItem> & CourseBanner

const toBlock = ({ categoryId, title, style, moreLink, item }: CourseCategoryBlock) => ({
  key: categoryId,
  title,
  style: Number(style),
  moreLink,
  item: ((item ?? []) as Entry[]).map((entry) => ({
    ...entry,
    key: entry.categoryItemId,
    image: entry.image || entry.verticalImages?.[0] || entry.images?.[0] || '',
  })),
})

export type IndexBlock = Immutable<ReturnType<typeof toBlock>>

/** The front page of the school. */
export const universityIndexModel = Models.createClass({
  blocks: List<IndexBlock>(),
  /** The service has told what there is, if anything. */
  isLoaded: false,
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const index = await ask<{ category: CourseCategoryBlock[] }>('/education/getIndex')
    this.hasFailed = !index
    if (index) {
      this.isLoaded = true
      this.blocks = toImmutable((index.category ?? []).map(toBlock))
    }
    this.change()
  },
  get() {
    return this.blocks
  },
})
export type universityIndexModel = InstanceType<typeof universityIndexModel>
