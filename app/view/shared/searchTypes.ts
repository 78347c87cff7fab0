import type { ContentRow, Page } from '@/components/content/contentItem'
import type { FollowClient } from '@/components/content/FollowClientCell'
import type { PageChunk, RowKey } from '@/core/list/PageHelper'
import type { CourseListItem } from './educationTypes'

export interface SearchRecipeRow extends ContentRow {
  material?: { name: string }[]
  /** How many users have baked it. */
  dishNum?: number
}

/** What searches answer: each sends the rows of one kind, and the numbers of some others. */
export interface SearchResultList {
  recipe: Page<SearchRecipeRow>
  question: Page<ContentRow>
  client: Page<Omit<FollowClient, 'key'>>
  course: Page<CourseListItem>
}

/** Reads one kind from the answer of a search. */
export const found =
  <Kind extends keyof SearchResultList, Row extends { key: RowKey }>(
    kind: Kind,
    toRow: (row: SearchResultList[Kind]['data'][number]) => Row,
  ) =>
  ({ search }: { search: { list: SearchResultList } }): PageChunk<Row> => {
    const { data, count } = search.list[kind]
    return { data: data.map(toRow), count }
  }
