import { DebouncedSearchBar } from '@/components/ui/DebouncedSearchBar'
import { ListView } from '@/components/ui/ListView'
import { getSearchListProps, SearchPage } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { AnswerInvitationController } from './AnswerInvitationController'
import { InviteUserCell } from './InviteUserCell'

export function AnswerInvitationView({ userData, action }: PageProps<AnswerInvitationController>) {
  const invite = useStableCallback((key: RowKey) => action('invite', key))
  return (
    <SearchPage
      field={
        <DebouncedSearchBar
          placeholder="搜索你想邀请的人"
          autoFocus
          // Show the suggested users again as soon as the search field is empty.
          onTextChange={(text) => !text && action('fetch')}
          onSearch={(keyword) => action('getMoreClient', keyword)}
        />
      }
    >
      <ListView {...getSearchListProps(userData)} cell={InviteUserCell} action={invite} onTop={undefined} />
    </SearchPage>
  )
}
