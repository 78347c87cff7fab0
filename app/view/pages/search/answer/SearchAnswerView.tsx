import { AnswerSearchCell } from '@/components/content/AnswerSearchCell'
import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import type { SearchAnswerController } from './SearchAnswerController'

export function SearchAnswerView({ defaultValue, answerData, action }: PageProps<SearchAnswerController>) {
  return (
    <SearchPage
      field={
        <LiveSearchBar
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
