import type { ContentRow, Page } from '@/components/content/contentItem'
import type { PageChunk, RowKey } from '@/core/list/PageHelper'

export interface SearchRecipeRow extends ContentRow {
  material?: { name: string }[]
  /** How many users have baked it. */
  dishNum?: number
}

export interface SearchCourseRow {
  educationCourseId: number
  title: string
  /** The number of learners. */
  buyNum: number
  image?: string
  coverImage?: string
  verticalImages?: string[]
}

export interface SearchClientRow {
  clientId: number
  name: string
  image: string
  isFollow: number
}

/** What a search has found of each kind. It sends the rows of the kind that was asked for, and the counts of others. */
export interface SearchResultList {
  recipe: Page<SearchRecipeRow>
  question: Page<ContentRow>
  client: Page<SearchClientRow>
  course: Page<SearchCourseRow>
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
