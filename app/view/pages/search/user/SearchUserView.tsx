import { FollowClientCell } from '@/components/content/FollowClientCell'
import { DebouncedSearchBar } from '@/components/ui/DebouncedSearchBar'
import { ListView } from '@/components/ui/ListView'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { SearchUserController } from './SearchUserController'

export function SearchUserView({ defaultValue, userData, action }: PageProps<SearchUserController>) {
  const follow = useStableCallback((key: RowKey) => action('follow', key))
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
      {userData && (
        <ListView {...getSearchListProps(userData)} cell={FollowClientCell} action={follow} onTop={undefined} />
      )}
    </SearchPage>
  )
}
