import { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable } from '@/core/util/immutable'
import type { CourseBanner, CourseCategoryBlock, CourseListItem } from '@/view/shared/educationTypes'

/**
 * A course or a banner on the school's start page. It has the fields of both types, so that components for courses and
 * components for banners can render it.
 */
type BlockItem = Partial<CourseListItem> & CourseBanner

const toIndexBlock = ({ categoryId, title, style, moreLink, item }: CourseCategoryBlock) => ({
  key: categoryId,
  title,
  style,
  moreLink,
  item: ((item ?? []) as BlockItem[]).map((entry) => ({
    ...entry,
    key: entry.categoryItemId,
    image: entry.image || entry.verticalImages?.[0] || entry.images?.[0] || '',
  })),
})

export type IndexBlock = Immutable<ReturnType<typeof toIndexBlock>>

/** Loads the sections of the school's start page: banners, and courses of several categories. */
export const universityIndexModel = Models.createClass({
  /** An empty record until the response arrives. After that, it has the field `blocks`, which may be an empty list. */
  index: declareField<LoadedRecord<{ blocks: ReturnType<typeof toIndexBlock>[] }>>(),

  initialize() {
    this.index = new LoadedRecord(
      this,
      '/education/getIndex',
      {},
      ({ category }: { category: CourseCategoryBlock[] | null }) => ({ blocks: (category ?? []).map(toIndexBlock) }),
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
