import type { ContentRow, PaginatedResponse } from '@/components/content/contentItem'
import type { FollowableUser } from '@/components/content/FollowClientCell'
import type { PageChunk, RowKey } from '@/core/list/PageHelper'
import type { CourseListItem } from './educationTypes'

export interface SearchRecipeRow extends ContentRow {
  material?: { name: string }[]
  /** Number of users who have baked the recipe. */
  dishNum?: number
}

/**
 * Response of the search endpoints. Each endpoint sends the rows for one kind of content, and only the number of
 * results for some of the others.
 */
export interface SearchResultList {
  recipe: PaginatedResponse<SearchRecipeRow>
  question: PaginatedResponse<ContentRow>
  client: PaginatedResponse<Omit<FollowableUser, 'key'>>
  course: PaginatedResponse<CourseListItem>
}

/** Returns a function that reads the results of one kind from a search response, and converts its rows for a list. */
export const createSearchResultParser =
  <Kind extends keyof SearchResultList, Row extends { key: RowKey }>(
    kind: Kind,
    toRow: (row: SearchResultList[Kind]['data'][number]) => Row,
  ) =>
  ({ search }: { search: { list: SearchResultList } }): PageChunk<Row> => {
    const { data, count } = search.list[kind]
    return { data: data.map(toRow), count }
  }
