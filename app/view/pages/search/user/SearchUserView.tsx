import { FollowClientCell } from '@/components/content/FollowClientCell'
import { ListView } from '@/components/ui/ListView'
import { LiveSearchBar } from '@/components/ui/LiveSearchBar'
import { resultProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStable } from '@/core/util/useStable'
import type { SearchUserController } from './SearchUserController'

export function SearchUserView({ defaultValue, userData, action }: PageProps<SearchUserController>) {
  const follow = useStable((key: RowKey) => action('follow', key))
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
      {userData && <ListView {...resultProps(userData)} cell={FollowClientCell} action={follow} onTop={undefined} />}
    </SearchPage>
  )
}
