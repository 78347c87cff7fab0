import { AnswerSearchCell } from '@/components/content/AnswerSearchCell'
import { DebouncedSearchBar } from '@/components/ui/DebouncedSearchBar'
import { ListView } from '@/components/ui/ListView'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import type { SearchAnswerController } from './SearchAnswerController'

export function SearchQuestionView({ defaultValue, answerData, action }: PageProps<SearchAnswerController>) {
  return (
    <SearchPage
      field={
        <DebouncedSearchBar
          defaultValue={defaultValue}
          autoFocus
          onSearch={(keyword) => action('fetchByKeyword', keyword)}
        />
      }
    >
      {answerData && <ListView {...getSearchListProps(answerData)} cell={AnswerSearchCell} onTop={undefined} />}
    </SearchPage>
  )
}
