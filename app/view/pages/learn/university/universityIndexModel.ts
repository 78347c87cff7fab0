import { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable } from '@/core/util/immutable'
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
  /** Has no members before the service has told what there is, if anything. */
  index: slot<LoadedRecord<{ blocks: ReturnType<typeof toBlock>[] }>>(),

  initialize() {
    this.index = new LoadedRecord(
      this,
      '/education/getIndex',
      {},
      ({ category }: { category: CourseCategoryBlock[] | null }) => ({ blocks: (category ?? []).map(toBlock) }),
    )
  },
  fetch() {
    return this.index.fetch()
  },
  get() {
    return this.index.get().get('blocks') ?? List<IndexBlock>()
  },
})
export type universityIndexModel = InstanceType<typeof universityIndexModel>
